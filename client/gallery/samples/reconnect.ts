/*
 * Closes the TCP connection, then makes the reconnect layer's container visible.
 */
import { ReconnectLayer } from '#fish/Common/ReconnectLayer';
import { TcpManager } from '#fish/Net/Socket/TcpManager';
import type { Samples } from '../main.ts';

export default {
  'prefab/common/prefab_reconnect_layer'(node) {
    TcpManager.getInstance().close();
    node.get(ReconnectLayer)!.container.active = true;
  },
} satisfies Samples;
