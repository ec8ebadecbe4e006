/*
 * Holds the rules that only the normal raid has, on top of the shared raid logic: entry checks,
 * the way from a party dungeon to its solo version, and the wait between two refreshes of the
 * invitation list. CheckValidMatching runs its checks in order, stops at the first that fails and
 * makes the dungeon ready on the way. The wait begins when the invite popup sets IsResetRenewal;
 * OnUpdate then counts ResetTime up until the configured time has passed, lowers the flag and
 * broadcasts.
 */
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>Boss fights for up to three players. Each boss also has a version for one.</summary>
public partial class Raid : RaidLogic<Raid>
{
    public const int MaxRaidPartyMember = RaidRules.PartySize;

    private const int RenewalTimeKey = 1748;
    private const int LockedText = 3229, TooWeakText = 1130040;

    public override DungeonType Content => DungeonType.Raid;

    public bool IsCreateRoomSoloPlay { get; set; }

    /// <summary>The list of whom to invite was renewed a short while ago; this holds for the guild raid too.</summary>
    public bool IsResetRenewal { get; set; }
    /// <summary>
    /// Seconds since the wait began, counting up. If the table says 10 and this is 4,
    /// RenewalTimeLeft gives 6.
    /// </summary>
    public float ResetTime { get; private set; }
    public float RenewalTimeLeft => (float)GlobalTable.GetData(RenewalTimeKey).Value - ResetTime;

    /// <summary>Who was with the player in his last raid.</summary>
    public List<long> PrevRaidPartyUsers { get; } = [];

    protected override RaidType Kind => RaidType.Raid;
    protected override sbyte BattleType => PartyBattleType.Raid;

    public override void OnInit()
    {
        (IsResetRenewal, ResetTime) = (false, 0);
        base.OnInit();
    }

    public override void OnCleanUp()
    {
        (IsResetRenewal, ResetTime) = (false, 0);
        base.OnCleanUp();
    }

    public override void OnUpdate(float deltaTime)
    {
        if (!IsResetRenewal) return;
        ResetTime += deltaTime;
        if (RenewalTimeLeft > 0) return;
        (IsResetRenewal, ResetTime) = (false, 0);
        // The flag is down before this is sent, because the popup answers by reading it to decide
        // whether its refresh button shows.
        QelNotify.Lobby.InviteRenewalButtonUpdate.TempInstance.BroadCast();
    }

    public static bool IsSoloRaid(int dungeonIndex) => RaidRules.IsSolo(dungeonIndex);

    public static bool IsClearedDungeon(int dungeonIndex) => Dungeon.instance.IsCleared(dungeonIndex);

    /// <summary>What the first place gets.</summary>
    public static DungeonDropTable? GetRaidDungeonDropTable(DungeonTable? dungeonTable) =>
        dungeonTable is null ? null : RaidRules.DropsOf(dungeonTable, 1);

    /// <summary>
    /// Finds the party boss that has this dungeon at the given difficulty, asks its row for the
    /// solo counterpart and takes the dungeon at the same place there. Gives null, with an error in
    /// the log, when any of these is missing.
    /// </summary>
    public static DungeonTable? GetDungeonTableRaidSolo(DungeonTable dungeonTable, int diffIndex)
    {
        // ElementAtOrDefault yields 0 for a row with fewer difficulties, so such a boss is passed
        // over and doesn't throw.
        var party = RaidRules
            .Bosses(RaidType.Raid)
            .FirstOrDefault(row => row.DungeonIndex.ElementAtOrDefault(diffIndex) == dungeonTable.Index);
        if (party?.As(RaidType.Raid_Solo) is not { } solo)
        {
            QelDebug.LogError(
                $"Cannot find BossRaidTable (RaidType: {(party is null ? RaidType.Raid : RaidType.Raid_Solo)}, Diff: {diffIndex})"
            );
            return null;
        }
        var dungeon = DungeonTable.table_.FindData(solo.DungeonIndex[diffIndex]);
        if (dungeon is null) QelDebug.LogError($"Cannot find DungeonTable (Index: {solo.DungeonIndex[diffIndex]})");
        return dungeon;
    }

    /// <summary>Tells the player what is in the way.</summary>
    public static bool CheckTicketAndStorage() => User.instance.RaidTicket < 1 ? Refuse(Texts.NoRaidTicket) : CheckStorage();

    /// <summary>
    /// No text means there is room, which gives true; any text is shown and gives false.
    /// </summary>
    public static bool CheckStorage() => Dungeon.FullStorageText() is not { } full || Refuse(full);

    /// <summary>Whether the player may fight the chosen boss; he is told why not. On the way its dungeon becomes the battle's.</summary>
    public bool CheckValidMatching(bool isSoloPlay, bool isMatching, bool isBattlePowerCheck)
    {
        if (ContentHelper.CheckContentState(TownContents.Raid) == eContentState.NotOpen)
        {
            ContentHelper.ShowClosedByServer();
            return false;
        }
        // Opening hours count only for matching. Without a selected boss the answer is false and
        // the player is told nothing here.
        if ((isMatching && !ContentHelper.CheckOpenTimeContents(TownContents.Raid, true)) || SelectedTable is not { } boss) return false;
        var dungeon = DungeonTable.GetData(boss.DungeonIndex[(int)RaidDifficulty]);
        // Grades count from 1 and the array from 0, so grade 2 looks at index 1. The solo dungeon
        // must exist even when a party is about to play.
        if (GetDungeonTableRaidSolo(dungeon, dungeon.DungeonGrade - 1) is not { } solo)
        {
            QelDebug.LogError($"Cannot find DungeonTable data (Grade: {dungeon.DungeonGrade})");
            return false;
        }
        if (!boss.IsOpen((int)RaidDifficulty, IsClearedDungeon)) return Refuse(LockedText);
        // This comes before the checks of ticket, storage and power, so the dungeon stays the
        // battle's even when one of those refuses.
        Dungeon.instance.SetDungeonReady(isSoloPlay ? solo : dungeon, false);
        if (!CheckTicketAndStorage()) return false;
        // One party that is strong enough will do. The power needed is that of the party dungeon,
        // in solo play too.
        return !isBattlePowerCheck
            || Party.instance.Parties.Exists(party => party.BattlePoint >= dungeon.LeastPower())
            || Refuse(TooWeakText);
    }

    /// <summary>
    /// The first boss gets key 1, which is also the key that is selected after OnInit.
    /// </summary>
    protected override int KeyOf(BossRaidTable row, int place) => place + 1;

    /// <summary>
    /// The constant false lets a check show its reason and fail in one expression.
    /// </summary>
    private static bool Refuse(int text)
    {
        Dialog.Note(text);
        return false;
    }
}
