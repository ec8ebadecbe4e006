/*
 * Messages for the screens of gear upgrades and essence crafting. They have no senders of their
 * own, so the code that sends one fills the public fields first.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

/// <summary>Shows what has become of upgraded gear.</summary>
public class ShowEquipUpgradeDirection : Messenger<ShowEquipUpgradeDirection>
{
    public EquipItemExpResp? resp;

    protected override void OnReset() => resp = null;
}

public class ItemUpgrade_Direction : Messenger<ItemUpgrade_Direction>
{
    public long serial = -1;
    public long heroId;
    public int upgradeUp;

    protected override void OnReset()
    {
        upgradeUp = 0;
        serial = -1;
        heroId = 0;
    }
}

public class Essence_Craft_SelectSlot : Messenger<Essence_Craft_SelectSlot>
{
    /// <summary>
    /// Starts and resets to -1, which keeps an unset slot apart from index 0.
    /// </summary>
    public int index_ = -1;

    protected override void OnReset() => index_ = -1;
}
