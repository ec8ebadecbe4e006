/*
 * Carries the serial of the piece of equipment that was selected.
 */
using QelMessenger;

namespace QelNotify;

public class SelectEquipItem : Messenger<SelectEquipItem>
{
    public long serial;
}
