/*
 * Reports the player's dungeon records, tutorial steps and attendance, and answers achievement and
 * mission requests with empty lists. The two tutorial requests that bring steps share Remember,
 * which writes them into the player and sets Changed; attendance flags are worked out anew at each
 * request.
 */
using Qel.Shared;
using Server.Lobby;
using Server.Players;

namespace Server.Features;

/// <summary>What the player has done: stages, tutorials, achievements, attendance.</summary>
internal sealed class Progress : IFeature
{
    public void Open(Desk desk)
    {
        desk.On<DungeonRecordsReq>((p, _) => new DungeonRecordsResp { Result = true, Records = p.Dungeons });
        desk.On<TutorialStepListReq>((p, _) => new TutorialStepListResp { Result = true, TutorialStepList = p.Tutorials });
        desk.On<TutorialStepReq, TutorialStepResp>((p, r) => Remember(p, r.TutorialSteps));
        desk.On<TutorialStartReq, TutorialStartResp>((p, r) => Remember(p, r.TutorialSteps));
        desk.On<AchievementRecordReq>((_, _) => new AchievementRecordResp { Result = true, List = [] });
        desk.On<AchievementInventoryReq>((_, _) => new AchievementInventoryResp { Result = true, List = [] });
        desk.On<MissionListReq>((_, _) => new MissionListResp { Result = true, List = [] });
        desk.On<AttendanceReq>((p, _) => new AttendanceResp { Result = true, Data = Today(p.Attendance) });
    }

    private static void Remember(Player player, List<TutorialStep>? steps)
    {
        foreach (var step in steps ?? [])
        {
            // Removing first keeps one step for a type. The new one goes to the end, and if a
            // request names a type twice, the later step stays.
            player.Tutorials.RemoveAll(t => t.TutorialType == step.TutorialType);
            player.Tutorials.Add(step);
            player.Changed = true;
        }
    }

    /// <summary>A day's reward opens with the day.</summary>
    private static AttendanceData Today(AttendanceData data)
    {
        // Compares UTC dates, not elapsed hours: a check at 23:59 opens the next reward a minute
        // later, while a second look on the same date gives false.
        data.IsAttendance = data.LastCheckTime.Date < DateTime.UtcNow.Date;
        data.IsTypeAttendance = data.TypeLastCheckTime.Date < DateTime.UtcNow.Date;
        return data;
    }
}
