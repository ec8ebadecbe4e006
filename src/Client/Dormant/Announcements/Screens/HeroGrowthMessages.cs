/*
 * Messages about the growth of heroes, their skills, items and spirits. HeroContentEvent has
 * static senders that go through Tell; the others are plain payloads or bare signals, filled in by
 * whoever sends them.
 */
using Host;
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

/// <summary>A hero has grown; effects play where it stands.</summary>
public class HeroContentEvent : Messenger<HeroContentEvent>
{
    public enum eContentType { None, LevelUp, RankUp, EvolveUp, ChangeSkin, UnSeal, Combine }

    public eContentType contentType_;
    public Transform? fx_pos_;

    /// <summary>
    /// Receivers read this to tell the kinds of growth apart, since one message type serves them
    /// all.
    /// </summary>
    public eContentType ContentType => contentType_;
    public Transform? Fx_pos => fx_pos_;

    /// <summary>
    /// The place must be set before Tell, which broadcasts at once. It may be null, so receivers
    /// have to check it.
    /// </summary>
    public static void OnHeroContentEvent_LevelUp(Transform? fx_pos)
    {
        TempInstance.fx_pos_ = fx_pos;
        Tell(eContentType.LevelUp);
    }

    /// <summary>
    /// This sender and the three below pass no place: Fx_pos goes out as it stands in TempInstance,
    /// null after a reset.
    /// </summary>
    public static void OnHeroContentEvent_RankUp() => Tell(eContentType.RankUp);
    public static void OnHeroContentEvent_EvolveUp() => Tell(eContentType.EvolveUp);
    public static void OnHeroContentEvent_ChangeSkin() => Tell(eContentType.ChangeSkin);
    public static void OnHeroContentEvent_Combine() => Tell(eContentType.Combine);

    /// <summary>
    /// Stores the type first, because receivers read it during the broadcast.
    /// </summary>
    private static void Tell(eContentType type)
    {
        TempInstance.contentType_ = type;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// Lets go of the place, so the message doesn't hold on to an object of the scene.
    /// </summary>
    protected override void OnReset()
    {
        fx_pos_ = null;
        contentType_ = eContentType.None;
    }
}

public class HeroRankUpEventEnd : Messenger<HeroRankUpEventEnd>
{
    public int rank;
    public long heroId;
}

public class HeroRankUpReward : Messenger<HeroRankUpReward>
{
    public int rank;
}

public class HeroRankUpRewardEnd : Messenger<HeroRankUpRewardEnd>;

public class HeroCombineChangeMode : Messenger<HeroCombineChangeMode>
{
    public CombineType type;

    /// <summary>
    /// HeroTier, not an empty value, is what receivers find when no type was set after a reset.
    /// </summary>
    protected override void OnReset() => type = CombineType.HeroTier;
}

public class HeroDisassemble_Refresh : Messenger<HeroDisassemble_Refresh>;

public class HeroInfos_SkillSlot_Open : Messenger<HeroInfos_SkillSlot_Open>;

public class HeroInfos_SkinSlot_Open : Messenger<HeroInfos_SkinSlot_Open>;

public class LevelUpHeroSkill : Messenger<LevelUpHeroSkill>
{
    public int skillPos;
    public bool isAllSkill;
}

public class LevelUpItemDirect : Messenger<LevelUpItemDirect>
{
    public bool clickEvent;
    public int addExp;
    public int itemIndex;
}

public class SelectHeroSkill : Messenger<SelectHeroSkill>
{
    public int skillPos;
}

/// <summary>Fills the slots for material with these heroes.</summary>
public class AutoRegisterMaterial : Messenger<AutoRegisterMaterial>
{
    public Action<long>? registerFunc;
    public List<Qel.Objects.Hero>? materials;

    /// <summary>
    /// Empties the list itself and keeps the reference, so a sender that holds the same list finds
    /// it empty too. A missing list is skipped.
    /// </summary>
    protected override void OnReset() => materials?.Clear();
}

public class ItemDirectMoveOfHeroUpgrade : Messenger<ItemDirectMoveOfHeroUpgrade>
{
    public int slotIndex;
}

public class SpiritLevelUpResult : Messenger<SpiritLevelUpResult>
{
    public long spiritId;

    protected override void OnReset() => spiritId = 0;
}
