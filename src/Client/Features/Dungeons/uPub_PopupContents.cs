/*
 * Init calls Pending.Note and reads none of its three indices.
 */
using Host;

[Pending("pub missions")]
public class uPub_PopupContents : Component
{
    [Pending("pub missions")]
    public void Init(int missionIndex, int slotIndex, int descIndex) => Pending.Note();
}
