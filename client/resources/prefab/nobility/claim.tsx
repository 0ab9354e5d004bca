import { type HandlersProp, type NodeProps, Sprite } from '#engine';
import { beat } from '#fish/View/Hall/Beat';
import { ClaimButton } from '#fish/View/Nobility/ClaimButton';
import { GreyButton, Heading, YellowButton } from '#kit';

export const Claim = ({ onClick, ref, ...props }: NodeProps & { onClick: HandlersProp; ref: (claim: ClaimButton) => void }) => {
  const claim = new ClaimButton();
  ref(claim);
  return (
    <node {...props} components={[claim]}>
      <YellowButton text="领 取" active={false} components={[beat()]} onClick={onClick} ref={b => (claim.button = b.node)} />
      <GreyButton text="领 取" interactable={false} ref={b => (claim.grey = b.node)} />
      <Sprite frame="nobility/seal" angle={6} active={false} ref={s => (claim.taken = s.node)}>
        <Heading text="已领取" fill={0x1fa43a} />
      </Sprite>
    </node>
  );
};
