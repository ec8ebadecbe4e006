/*
 * Announces the course of a guild war and the clicks on its screens: phases that start or end,
 * castle spots, entry slots, tabs and refreshes. The static senders fill TempInstance and then
 * broadcast; several of them call Reset first and set the fields afterwards. Messages without
 * fields say all they have to say by their class.
 */
using Host;
using Qel.Shared;
using QelMessenger;

namespace QelNotify.Lobby;

public class GuildWarNotiEvent : Messenger<GuildWarNotiEvent>
{
    public enum NotiType
    {
        None,
        GuildWarMemberParingStart,
        GuildWarMemberParingEnd,
        GuildWarLeaderParingStart,
        GuildWarLeaderParingEnd,
        GuildWarBattleStart,
        GuildWarBattleEnd,
    }

    public NotiType eventType_;

    public NotiType EventType => eventType_;

    /// <summary>
    /// True for the three start kinds: GuildWarBattleStart gives true, GuildWarBattleEnd and None
    /// give false. A new start kind has to be added here as well.
    /// </summary>
    public bool IsStart =>
        eventType_ is NotiType.GuildWarMemberParingStart or NotiType.GuildWarLeaderParingStart or NotiType.GuildWarBattleStart;

    public static void OnGuildWarNotiEvent(NotiType notiType)
    {
        TempInstance.eventType_ = notiType;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => eventType_ = NotiType.None;
}

public class GuildWarStateUpdate : Messenger<GuildWarStateUpdate>;

public partial class GuildWarEntrySlotAction : Messenger<GuildWarEntrySlotAction>
{
    public enum Type { None, ShowDetail, EnterBattle, AddLeader, RemoveLeader }

    public Type type_;
    public long uID_;
    public bool isAlly_;

    public static void OnAction(Type type, long uID, bool isAlly)
    {
        // Reset goes first; after the assignments it would wipe what is to be sent.
        TempInstance.Reset();
        TempInstance.type_ = type;
        TempInstance.uID_ = uID;
        TempInstance.isAlly_ = isAlly;
        TempInstance.BroadCast();
    }

    public static void OnAction_ShowDetail(long uID, bool isAlly)
    {
        QelDebug.Log($"[[QelMessage_Lobby]] detail UID: {uID}");
        OnAction(Type.ShowDetail, uID, isAlly);
    }

    /// <summary>
    /// Passes false for isAlly outright, as the caller has no say in it; the default after a reset
    /// is true.
    /// </summary>
    public static void OnAction_EnterBattle(long uID) => OnAction(Type.EnterBattle, uID, false);

    protected override void OnReset()
    {
        type_ = Type.None;
        uID_ = 0;
        isAlly_ = true;
    }
}

public class GuildwarFieldSpotEnterEvent : Messenger<GuildwarFieldSpotEnterEvent>
{
    public CastleType castleType;
    public bool isAlly;

    /// <summary>
    /// Takes the side before the castle type. Both are written after the reset, so its defaults of
    /// None and true are replaced before the broadcast.
    /// </summary>
    public static void EnterSpot(bool isAlly, CastleType type)
    {
        TempInstance.Reset();
        TempInstance.isAlly = isAlly;
        TempInstance.castleType = type;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        castleType = CastleType.None;
        isAlly = true;
    }
}

public class GuildwarFieldSpotMakeEvent : Messenger<GuildwarFieldSpotMakeEvent>
{
    /// <summary>
    /// May be null: MakeSpot passes on what it gets without a check, so a handler has to test it.
    /// </summary>
    public Transform? spotTrans;
    public CastleType castleType;
    public bool isAlly;

    public static void MakeSpot(Transform? trans, bool isAlly, CastleType type)
    {
        QelDebug.Log($"[[QelMessage_Lobby]] Make spot type:{type} {isAlly}");
        TempInstance.Reset();
        TempInstance.spotTrans = trans;
        TempInstance.isAlly = isAlly;
        TempInstance.castleType = type;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        // Drops the reference, so that the message does not hold on to the Transform.
        spotTrans = null;
        castleType = CastleType.None;
        isAlly = true;
    }
}

public partial class GuildWarMemberDetailChangeTab : Messenger<GuildWarMemberDetailChangeTab>
{
    public enum TabType { Equip, Skill, Potentiality }

    public TabType type_;

    public static void ChangeTab(TabType type)
    {
        TempInstance.Reset();
        TempInstance.type_ = type;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// Turns a tab number into the enum: 0 is Equip, 1 is Skill, 2 is Potentiality. The cast checks
    /// no range, so callers must stay within 0 to 2, and reordering TabType changes which tab a
    /// number opens.
    /// </summary>
    public static void ChangeTab_ByIdx(int idx) => ChangeTab((TabType)idx);

    /// <summary>
    /// There is no None in this TabType, so a reset names the first tab.
    /// </summary>
    protected override void OnReset() => type_ = TabType.Equip;
}

public class GuildWarRankingChangeEvent : Messenger<GuildWarRankingChangeEvent>;

public class GuildWarRecrodChangeTab : Messenger<GuildWarRecrodChangeTab>
{
    public enum TabType { None, History, Attendent, Individual }

    public TabType type_;

    public static void ChangeTab(TabType type)
    {
        TempInstance.Reset();
        QelDebug.Log("[[QelMessage_Lobby]] Change Tab Type:" + type);
        TempInstance.type_ = type;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => type_ = TabType.None;
}

public class GuildWarRewardTabEvent : Messenger<GuildWarRewardTabEvent>
{
    public PvPContentsType contentType;
    public PvPRewardTimeType rewardType;

    /// <summary>Whatever contents are named, it is about the guild war.</summary>
    public static void OnChangeType(PvPContentsType contentType, PvPRewardTimeType type)
    {
        TempInstance.rewardType = type;
        TempInstance.contentType = PvPContentsType.GuildWar;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// Leaves contentType alone, since OnChangeType writes GuildWar to it on each send.
    /// </summary>
    protected override void OnReset() => rewardType = PvPRewardTimeType.None;
}

public class GuildWarBattleLogPopupRenewalUpdate : Messenger<GuildWarBattleLogPopupRenewalUpdate>;
public class GuildWarScorePopupRenewalUpdate : Messenger<GuildWarScorePopupRenewalUpdate>;
