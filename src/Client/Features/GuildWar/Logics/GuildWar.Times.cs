using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

// The schedule of a round, and the pauses between two uses of a button.
public partial class GuildWar
{
    public const int NoPhaseText = -1;

    private const int NextRoundText = 11442, GatheringEndsText = 11277, PlacementEndsText = 11278, BattleEndsText = 11416;
    private const int BattleEnd = 3, NextRound = 4; // entries of the schedule

    private List<DateTime> timeList_ = [];
    private float authorityChangeTime;

    public Renewal ScorePopup { get; } = new(static () => GuildWarScorePopupRenewalUpdate.TempInstance.BroadCast());
    public Renewal BattleLogPopup { get; } = new(static () => GuildWarBattleLogPopupRenewalUpdate.TempInstance.BroadCast());
    public Renewal OrganizationPopup { get; } = new(static () => GuildWarOrganizationRenewalUpdate.TempInstance.BroadCast());

    /// <summary>The command was handed over a moment ago, and can't be again yet.</summary>
    public bool IsAuthorityChangeTime { get => authorityChangeTime > 0; set => authorityChangeTime = value ? 0.001f : 0; }

    /// <summary>The pause goes on after a new log-in.</summary>
    private void NoteCommandChange(DateTime changed)
    {
        double passed = (TimeHelper.GetUtcNow() - changed).TotalSeconds;
        if (passed < GuildConst.GuildWarCommanderRefreshTime) authorityChangeTime = Math.Max(0.001f, (float)passed);
    }

    public override void OnUpdate(float deltaTime)
    {
        ScorePopup.Pass(deltaTime);
        BattleLogPopup.Pass(deltaTime);
        OrganizationPopup.Pass(deltaTime);
        if (IsAuthorityChangeTime && (authorityChangeTime += deltaTime) >= GuildConst.GuildWarCommanderRefreshTime)
            IsAuthorityChangeTime = false;
    }

    /// <summary>How long the present phase lasts, and the text that names it.</summary>
    /// <param name="isLimit">The battle is named by its end.</param>
    public static (double Seconds, int Text) GetLeftTime(bool isLimit)
    {
        var (times, now) = (instance.timeList_, TimeHelper.GetUtcNow());
        if (times.Count <= NextRound) return (TimeSpan.SecondsPerMinute, NoPhaseText);
        if (now > times[NextRound])
        {
            instance.timeList_ = times = times.ConvertAll(static time => time.AddDays(1));
            instance.warState_ = GuildWarStatusType.None;
        }
        var (entry, text) = WarState switch
        {
            GuildWarStatusType.None => (NextRound, NextRoundText),
            MemberPairing => (1, GatheringEndsText),
            LeaderPairing => (2, PlacementEndsText),
            Battle => (BattleEnd, isLimit ? BattleEndsText : Texts.Battle),
            _ => (0, NoPhaseText),
        };
        return ((times[entry] - now).TotalSeconds, text);
    }

    // Without a schedule, as for a player without a guild, both are the earliest time there is.
    public static DateTime GetCurrentSeasonCloseTime() => instance.timeList_.ElementAtOrDefault(BattleEnd);
    public static DateTime GetNextSeasonOpenTime() => instance.timeList_.ElementAtOrDefault(NextRound);

    private void ResetTimers()
    {
        foreach (var renewal in (Renewal[])[ScorePopup, BattleLogPopup, OrganizationPopup]) renewal.IsRenewal = false;
        IsAuthorityChangeTime = isNotSaveParty_ = false;
    }

    /// <summary>The pause after a popup's refresh. It goes on while the popup is closed.</summary>
    public sealed class Renewal(Action over)
    {
        private float time;

        public bool IsRenewal
        {
            get;
            set => (field, time) = (value, 0);
        }

        public int SecondsLeft => (int)(GuildConst.GuildWarRefreshTime - time);

        internal void Pass(float seconds)
        {
            if (!IsRenewal || (time += seconds) < GuildConst.GuildWarRefreshTime) return;
            IsRenewal = false;
            over();
        }
    }
}
