/*
 * Keeps a due time for each planned notice and orders the notice from the adapter, if there is
 * one. The Set methods that reckon a time hand the rest to Plan, which stores the due time and, if
 * the player's option allows it, replaces the old order with a new one. The FromSave methods order
 * again from the stored times. Cancelling withdraws orders but leaves those times; only OnInit and
 * OnCleanUp empty them.
 */
using System.Collections;
using Qel.Helpers;
using Qel.Shared;
using static eLocalPushID;

namespace Qel.Logics;

/// <summary>
/// Works out when something waits for a player who has left the game, and has the device tell him. Without an adapter,
/// as at present, only the times are kept.
/// </summary>
public partial class PushNoti : BaseLogic<PushNoti>
{
    private const int EnergyMinutes = 1429, SummonContents = 1001;

    private static readonly eLocalPushID[] quests = [End_Quest_Slot1, End_Quest_Slot2, End_Quest_Slot3, End_Quest_Slot4];
    private static readonly eLocalPushID[] summons = [Free_Gacha1, Free_Gacha2, Free_Gacha3];

    private readonly Dictionary<eLocalPushID, DateTime> localPushGroup = [];

    public IPushNotiAdapter? notiAdapter { get; set; }

    private static GameOption? Options
    {
        get
        {
            // The manager may be absent; Options is then null, and the property patterns that test
            // it count the notice as not wanted.
            var manager = GameOptionManager.instance;
            return manager == null ? null : manager.GameOption;
        }
    }

    public override void OnInit() => localPushGroup.Clear();

    public override void OnCleanUp()
    {
        CancelAllLocalPush();
        localPushGroup.Clear();
    }

    public void SaveLocalPushInfo(eLocalPushID id, DateTime due) => localPushGroup[id] = due;

    /// <summary>When that notice is due; the smallest time for one that isn't planned.</summary>
    public DateTime DueOf(eLocalPushID id) => localPushGroup.GetValueOrDefault(id);

    public void SetAdventureWingFullLocalPush()
    {
        if (User.MyId == 0) return;
        int missing = User.instance.GetMaxEnergy() - User.instance.Energy;
        if (missing <= 0) return;
        // Counted from LastTokenGen, not from now: with 3 missing and, say, 10 minutes for each,
        // the energy is full 30 minutes after LastTokenGen.
        var full = User.instance.LastTokenGen + missing * TimeSpan.FromMinutes(Global.Int(EnergyMinutes));
        Plan(Full_AdventureWing, full - TimeHelper.GetUtcNow(), Options is { useLocalPushAdventureWing: true });
    }

    /// <param name="slot">Counted from 0.</param>
    public void SetQuestLocalPush(int slot, TimeSpan rest) =>
        Plan(slot is >= 1 and <= 3 ? quests[slot] : End_Quest_Slot1, rest, Options is { useLocalPushQuest: true });

    public void SetQuestLocalPushFromList(IEnumerable<Mission?>? missions)
    {
        foreach (var mission in missions ?? [])
        {
            if (mission is not { Started: true } || PubMission.GetPubTable(mission.Id) is not { } row) continue;
            // Seconds still to go: a mission of 600 seconds that began 200 seconds ago has 400
            // left.
            double rest = row.time - (TimeHelper.GetUtcNow() - mission.StartTime).TotalSeconds;
            if (rest < 0) continue;
            QelDebug.Log("Set Local Push!!!");
            // GroupId counts from 1 and slots from 0, so GroupId 2 gives slot 1 and
            // End_Quest_Slot2. A slot outside 1 to 3 ends at End_Quest_Slot1.
            SetQuestLocalPush(mission.GroupId - 1, TimeSpan.FromSeconds(rest));
        }
    }

    /// <summary>For the next free summon and for those of the two days after it.</summary>
    public void SetFreeGachaLocalPush()
    {
        if (!ContentHelper.IsOpenContents(SummonContents, false)) return;
        var rest = DrawingManager.TryGetFreeRemainTimeForPush();
        // With 5 hours to the next free summon, the three notices fall due in 5, 29 and 53 hours.
        for (int day = 0; day < summons.Length; day++)
            Plan(summons[day], rest + TimeSpan.FromDays(day), Options is { useLocalPushFreeGacha: true });
    }

    public void SetLocalPushFromSave(eLocalPushID id)
    {
        // An unplanned notice has the smallest time, which makes the rest negative, so nothing is
        // ordered for it.
        var rest = DueOf(id) - TimeHelper.GetUtcNow();
        if (rest > TimeSpan.Zero) Order(id, rest);
    }

    public void SetQuestLocalPushFromSave() => Array.ForEach(quests, SetLocalPushFromSave);
    public void SetFreeGachaLocalPushFromSave() => Array.ForEach(summons, SetLocalPushFromSave);

    public void CancelLocalPush(eLocalPushID id) => notiAdapter?.LocalPush_Cancel(id);
    public void CancelQuestLocalPush() => Array.ForEach(quests, CancelLocalPush);
    public void CancelFreeGachaLocalPush() => Array.ForEach(summons, CancelLocalPush);
    public void CancelAllLocalPush() => notiAdapter?.LocalPush_CancleAll();
    public void ClearBadge() => notiAdapter?.ClearBadge();

    public IEnumerator CoGetRemotePushPolicies()
    {
        if (notiAdapter is not null) yield return notiAdapter.CoGetRemotePushPolicies();
    }

    // A new notice takes the place of the old one.
    private void Plan(eLocalPushID id, TimeSpan rest, bool wanted)
    {
        // Stored before the option is looked at, so DueOf and the FromSave methods know the time
        // of an unwanted notice too.
        SaveLocalPushInfo(id, TimeHelper.GetUtcNow() + rest);
        if (!wanted) return;
        CancelLocalPush(id);
        Order(id, rest);
    }

    /// <summary>
    /// The span is handed over in parts, not totals: 29 hours become 1 day and 5 hours. Fractions
    /// of a second are dropped.
    /// </summary>
    private void Order(eLocalPushID id, TimeSpan rest) =>
        notiAdapter?.LocalPush_AfterTime(id, rest.Days, rest.Hours, rest.Minutes, rest.Seconds);
}
