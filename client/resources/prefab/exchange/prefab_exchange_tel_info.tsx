/*
 * Builds one row of the known numbers in the phone charge dialog, with the number on the left and
 * its region on the right; a tap picks the row.
 */
import { Button } from '#engine';
import { ExchangeTelInfo } from '#fish/View/Exchange/Phone/FishShopExchangeTelCharge';
import { Body, Note } from '#kit';

export default () => {
  const row = new ExchangeTelInfo();
  return (
    <Button name="prefab_exchange_tel_info" width={400} height={50} components={[row]} onClick={row.onClick}>
      <Body x={-186} size={22} align="left" ref={l => (row.phone = l)} />
      <Note x={186} size={20} width={200} height={30} overflow="shrink" align="right" ref={l => (row.region = l)} />
    </Button>
  );
};
