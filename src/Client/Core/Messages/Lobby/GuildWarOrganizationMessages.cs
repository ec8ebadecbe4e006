/*
 * Reports choices made while arranging who fights where in the guild war: a change of castle or
 * selection mode, and a member selected or released. The static senders fill TempInstance and
 * broadcast; those of GuidlWarOrganizationModeChange reset it first, because some of them set only
 * part of the fields.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify.Lobby;

public class GuidlWarOrganizationModeChange : Messenger<GuidlWarOrganizationModeChange>
{
    public int Mode;
    public bool selectOn;
    public CastleType type_;
    public int selectPosition = -1;
    public long selectUserID;

    public static void OnChangeTab(CastleType castle_)
    {
        // The fields not set below go out with their defaults: selectOn false, selectPosition -1,
        // selectUserID 0.
        TempInstance.Reset();
        TempInstance.Mode = 3;
        TempInstance.type_ = castle_;
        TempInstance.BroadCast();
    }

    public static void OnSelectMode(bool selectOn, int mode, CastleType castle, int position, long selectUid)
    {
        TempInstance.Reset();
        TempInstance.Mode = mode;
        TempInstance.selectOn = selectOn;
        TempInstance.type_ = castle;
        TempInstance.selectPosition = position;
        TempInstance.selectUserID = selectUid;
        TempInstance.BroadCast();
    }

    public static void AllChangeSelectMode(bool selectOn, CastleType castle)
    {
        // Needed because mode, position and user are not set here; they go out as 0, -1 and 0.
        TempInstance.Reset();
        TempInstance.selectOn = selectOn;
        TempInstance.type_ = castle;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        Mode = 0;
        selectOn = false;
        type_ = CastleType.None;
        selectPosition = -1;
        selectUserID = 0;
    }
}

public class GuildWarOrganizationRenewalUpdate : Messenger<GuildWarOrganizationRenewalUpdate>;

public class GuildWarOrganizationSelect : Messenger<GuildWarOrganizationSelect>
{
    public bool isRelease;
    public bool isLeader;
    public long uID;
    public int position;

    public static void OnSelectUser(long uID) => Tell(false, false, 0, uID);
    public static void OnSelectLeaders(int position, long uID) => Tell(false, true, position, uID);
    public static void OnReleaseLeader(int position, long uID) => Tell(true, true, position, uID);

    /// <summary>
    /// Writes all four fields, so nothing of the previous message remains. OnReleaseLeader(2, 77)
    /// is sent with both flags true, position 2 and uID 77.
    /// </summary>
    private static void Tell(bool isRelease, bool isLeader, int position, long uID)
    {
        TempInstance.isRelease = isRelease;
        TempInstance.isLeader = isLeader;
        TempInstance.position = position;
        TempInstance.uID = uID;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        uID = 0;
        position = 0;
        isRelease = isLeader = false;
    }
}
