/*
 * Builds one entry of the province, city and district lists, a button whose label shrinks to fit
 * long names.
 */
import { Button } from '#engine';
import { FishExchangeCitySelectItem } from '#fish/View/Exchange/Address/FishCityAddrScrol';
import { Light } from '#kit';

export default () => {
  const item = new FishExchangeCitySelectItem();
  return (
    <Button name="prefab_city_selectItem" width={220} height={42} components={[item]} onClick={item.onClick}>
      <Light size={24} width={200} height={40} overflow="shrink" ref={l => (item.label = l)} />
    </Button>
  );
};
