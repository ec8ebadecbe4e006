/*
 * Carries skill choices and potential-skill changes between parts of the lobby, each class being a
 * channel of its own. The selection classes have no sender, so a caller fills TempInstance and
 * broadcasts it; HeroPotentialEvent has static senders that all end in its Tell. After a broadcast
 * OnReset brings the rest values back, so handlers must take what they need while they are being
 * called.
 */
using QelMessenger;

namespace QelNotify.Lobby;

public class SelectQuickSkill : Messenger<SelectQuickSkill>
{
    public int selectIndex = -1;

    protected override void OnReset() => selectIndex = -1;
}

public class SelectSkillUpSkill : Messenger<SelectSkillUpSkill>
{
    public uHeroInfos_Skills.SkillUpSkillInfo? skillInfo;

    protected override void OnReset() => skillInfo = null;
}

/// <summary>A potential skill was won, set, reset or raised.</summary>
public class HeroPotentialEvent : Messenger<HeroPotentialEvent>
{
    public enum Type { None, GetSkill, RegistSkill, ResetSkill, SkillLevelUp }

    public Type type;
    public long heroId;
    public int tableIndex;
    public int slotIndex = -1;
    public bool isChange;
    public bool isChangeBattlePower;

    public static void OnGetSkill(long heroId, int tableIndex) => Tell(Type.GetSkill, heroId, tableIndex);
    public static void OnResetSkill(long heroId, int tableIndex) => Tell(Type.ResetSkill, heroId, tableIndex);
    public static void OnSkillLevelUp(long heroId, int tableIndex) => Tell(Type.SkillLevelUp, heroId, tableIndex);

    /// <summary>
    /// The three fields are written before Tell, because Tell broadcasts at once. OnRegistSkill(7,
    /// 2, true, false) arrives as RegistSkill with heroId 7, slotIndex 2 and tableIndex 0, since
    /// this kind names a slot instead of a tableIndex.
    /// </summary>
    public static void OnRegistSkill(long heroId, int slotIndex, bool isChange, bool isChangeBattlePower)
    {
        TempInstance.slotIndex = slotIndex;
        TempInstance.isChange = isChange;
        TempInstance.isChangeBattlePower = isChangeBattlePower;
        Tell(Type.RegistSkill, heroId, 0);
    }

    private static void Tell(Type type, long heroId, int tableIndex)
    {
        TempInstance.type = type;
        TempInstance.heroId = heroId;
        TempInstance.tableIndex = tableIndex;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        type = Type.None;
        heroId = 0;
        tableIndex = 0;
        slotIndex = -1;
        isChange = isChangeBattlePower = false;
    }
}

public class SelectHeroPotentialSkill : Messenger<SelectHeroPotentialSkill>
{
    public int tableIndex;

    protected override void OnReset() => tableIndex = 0;
}

public class SelectPotentialSlot : Messenger<SelectPotentialSlot>
{
    public int slotIndex;

    protected override void OnReset() => slotIndex = 0;
}
