using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Qel.Logics.GuildRaid.GuildRaidStatus;

namespace Qel.Logics;

/// <summary>The guild's raid as the server last reported it, and whether the player may fight in it. Parties are formed as for any
/// raid.</summary>
public partial class GuildRaid : RaidLogic<GuildRaid>
{
    public enum GuildRaidStatus { GuildRaid_DeActive, GuildRaid_Prepare, GuildRaid_Progress, GuildRaid_Calculate }

    public const int MaxGuildRaidPartyMember = 3;

    internal const int SettlingText = 1300304;

    private const int NoPartyText = 1700, NotBegunText = 4736;

    private static readonly TimeSpan margin = TimeSpan.FromSeconds(1);

    public override DungeonType Content => DungeonType.Guild_Raid;

    public GuildRaidStatus eGuildRaidStatus { get; private set; }
    public DateTime GuildRaidStartTime { get; private set; }
    public DateTime GuildRaidEndTime { get; private set; }
    public DateTime GuildRaidRewardCalcEndTime => GuildRaidEndTime + GuildRaidRules.Settlement + margin;
    public DateTime NextGuildRaidActiveTime => GuildRaidEndTime + GuildRaidRules.CoolDown + margin;
    public bool IsWin { get; private set; }
    public bool IsRewardable { get; set; }
    public int MyBattleCount { get; private set; }
    public long MyContributionScore { get; private set; }

    public List<UserParty> RecordUserList { get; } = [];
    public List<GuildRaidPartyScore> RecordScoreList { get; } = [];

    /// <summary>The parties that are still fighting.</summary>
    public int GuildRaidBattleCount { get; private set; }
    public List<GuildRaidContributor> ContributionList { get; } = [];

    public Dungeon.Difficulty SelectedDifficulty => RaidDifficulty;
    public RaidBoss Boss => SelectedTable is { } row ? RaidBoss.Of(row, (int)SelectedDifficulty) : new(new());
    public bool IsActive => eGuildRaidStatus != GuildRaid_DeActive;

    /// <summary>The raid is over and its rewards are counted.</summary>
    public bool IsSettled => eGuildRaidStatus == GuildRaid_Calculate && TimeHelper.GetUtcNow() >= GuildRaidRewardCalcEndTime;
    public int RemainEnterCount => Math.Max(0, Consts.ItemConst.GuildRaidTicketMax - (IsActive ? MyBattleCount : 0));

    protected override RaidType Kind => RaidType.Guild_Raid;
    protected override sbyte BattleType => PartyBattleType.GuildRaid;
    protected override bool InvitesFriends => false;
    protected override bool IsAvailable => IsValidGuildRaidContents(false, null);

    public override void OnInit()
    {
        base.OnInit();
        Forget();
    }

    public override void OnCleanUp()
    {
        base.OnCleanUp();
        Forget();
    }

    /// <summary>The raid belongs to a guild, or a session, that is no longer the player's.</summary>
    public void Forget()
    {
        eGuildRaidStatus = GuildRaid_DeActive;
        IsWin = false;
        IsRewardable = false;
        MyBattleCount = 0;
        MyContributionScore = 0;
        GuildRaidBattleCount = 0;
        ClearRecordList();
        ContributionList.Clear();
    }

    public int GetTabNumOfDungeonIndex(int dungeonIndex) => GetBossTabNum(dungeonIndex);

    public void SelectTabNum(int tabNum) => SelectBoss(tabNum);

    public void SelectDifficulty(Dungeon.Difficulty diff) => RaidDifficulty = diff;

    /// <param name="diff">From 1.</param>
    public static List<PvPPrizeTable> GetPvPPrizeTableList(int diff) => GuildRaidRules.Prizes(diff);

    /// <summary>Announces the status, also where it stays the same.</summary>
    public void SetGuildRaidStatus(GuildRaidStatus status)
    {
        eGuildRaidStatus = status;
        if (status is GuildRaid_DeActive or GuildRaid_Prepare)
        {
            ClearRecordList();
            ReachDestDamage = false;
        }
        switch (status)
        {
            case GuildRaid_DeActive: GuildRaidEvent.OnGuildRaidDeActive(); break;
            case GuildRaid_Prepare: GuildRaidEvent.OnGuildRaidActive(); break;
            case GuildRaid_Progress: GuildRaidEvent.OnGuildRaidProcessStart(); break;
            case GuildRaid_Calculate: GuildRaidEvent.OnGuildRaidRewardingStart(); break;
        }
    }

    /// <summary>The server says nothing when the rest after a raid is over, so the screens look each second. True if it has ended
    /// now.</summary>
    public bool EndCoolDown()
    {
        bool isOver = eGuildRaidStatus == GuildRaid_Calculate && TimeHelper.GetUtcNow() >= NextGuildRaidActiveTime + margin;
        if (isOver) SetGuildRaidStatus(GuildRaid_DeActive);
        return isOver;
    }

    /// <param name="callback">Is called where it isn't.</param>
    public bool IsValidGuildRaidContents(bool showSimplePopup, Action? callback)
    {
        if (Guild.instance.MyGuildRecord is null && showSimplePopup) Dialog.Note(Texts.NoOwnGuild);
        else if (ContentHelper.IsOpenContents(TownContents.GuildRaid, showSimplePopup)) return true;
        callback?.Invoke();
        return false;
    }

    /// <summary>Tells the player what is in the way; otherwise the raid's dungeon becomes the battle's.</summary>
    public bool CheckValidMatching()
    {
        if (!IsValidGuildRaidContents(true, null) || eGuildRaidStatus == GuildRaid_Prepare) return false;
        if (eGuildRaidStatus == GuildRaid_Calculate) return Refuse(SettlingText);
        if (!TownWays.IsSwitchedOn(TownContents.GuildRaid)) return false;
        if (RemainEnterCount < 1) return Refuse(Texts.NoEntries);
        if (!Raid.CheckStorage()) return false;
        SetGuildRaidDungeon();
        return true;
    }

    public void SetGuildRaidDungeon()
    {
        Dungeon.instance.SetDungeonReady(Boss.Dungeon, false);
        CalcBossMonsterHp();
    }

    public void InitGuildRaidBattle(Action<bool>? callback) => InitRaidBattle(callback);

    protected override int KeyOf(BossRaidTable row, int place) => row.TabNum;

    protected override void OnMatchRefused(UserPartyMatchResp answer)
    {
        Dungeon.instance.InitDungeonType();
        int text = answer.ResultCode switch
        {
            ResultCode.InsufficientGuildRaidTicket => Texts.NoEntries,
            ResultCode.GuildRaidPartyNotFound => NoPartyText,
            ResultCode.GuildRaidEnd => SettlingText,
            ResultCode.GuildRaidNotStart => NotBegunText,
            _ => 0,
        };
        if (text == 0) base.OnMatchRefused(answer);
        else Refuse(text);
    }

    private static bool Refuse(int text)
    {
        Dialog.Note(text);
        return false;
    }

    private void ClearRecordList()
    {
        RecordUserList.Clear();
        RecordScoreList.Clear();
    }
}
