/*
 * Readies the game for a timeline and gives back what was switched. Take first places the timeline
 * for a battle's start or a boss, then Switch hides a layer of the interface and changes the
 * camera. GiveBack runs Switch the other way, so it needs the same kind that Take was given. The
 * timeline's own position and scale are not put back.
 */
using System.Numerics;
using BattleSystem;
using BattleSystem.Component;
using Host;

namespace QelTimeline;

/// <summary>What each kind of timeline takes from the game while it plays, and gives back.</summary>
public static class Helper
{
    /// <summary>
    /// A boss 2.6 high at world scale 1 gives 2.6 / 3.25 = 0.8. One of 1.3 would give 0.4 and is
    /// raised to 0.5; one of 13 would give 4 and is lowered to 2.
    /// </summary>
    private const float TallBoss = 3.25f;

    private static LevelEventData? Level => Qel.Logics.Battle.instance.GetLevelEventData();

    public static void Take(eEventType kind, Transform timeline)
    {
        if (kind == eEventType.BattleStart) SetTransformToStartPosition(timeline);
        if (kind == eEventType.BossSpawn)
        {
            timeline.Position = GetMonsterPositionByTag(Qel.GameTrigger.UnitTags.Boss, BattleGame.Instance!.BattleInfo.roundIdx);
            // Without a boss the flight keeps its own size.
            timeline.LocalScale = new(BattleMonster.BoosMonster is var boss && boss != null ? ShareOfTallBoss(boss) : 1);
        }
        Switch(kind, plays: true);
    }

    public static void GiveBack(eEventType kind) => Switch(kind, plays: false);

    /// <summary>The camera's flight is made for a tall boss: it is nearer and lower around a smaller one, farther and higher around a
    /// giant.</summary>
    private static float ShareOfTallBoss(BattleMonster boss) => Math.Clamp(boss.Height * boss.Transform.WorldScale.Y / TallBoss, 0.5f, 2);

    /// <summary>
    /// Without a StartPosition the transform stays where it is and only a log line is written.
    /// </summary>
    public static void SetTransformToStartPosition(Transform transform)
    {
        if (Level != null && Level.GetComponentInChildren<StartPosition>(includeInactive: true) is { } first)
            transform.Position = first.Transform.Position;
        else
            QelDebug.Log("QelTimeline : Helper : SetPosition : Notfound StartPosition");
    }

    public static Vector3 GetMonsterPositionByTag(string tag, int roundIndex)
    {
        // Inactive marks count too, so a wave that isn't switched on yet can be found. Without a
        // match the result is the origin, and Take moves the timeline there.
        if (
            Qel.Logics.Battle.instance.GetRoundTrigger(roundIndex) is { } round
            && Array.Find(round.GetComponentsInChildren<WaveMonster>(includeInactive: true), mark => mark.tag == tag) is { } found
        )
            return found.Transform.Position;
        QelDebug.Log("QelTimeline : Helper : GetMonsterPositionByTag : Not found monster by tag : " + tag);
        return Vector3.Zero;
    }

    private static void Switch(eEventType kind, bool plays)
    {
        // The "is var" parts always match and only name values; the two null checks decide. Basic
        // hides the UI layer, the other kinds InGameUI.
        if (
            UISystem.Instance != null
            && UISystem.Instance.UICamera is var ui
            && ui != null
            && (kind == eEventType.Basic ? eLayer.UI : eLayer.InGameUI) is var layer
        )
            ui.Mask = plays ? Utill.CullingMaskDel(ui.Mask, layer) : Utill.CullingMaskAdd(ui.Mask, layer);
        if (CameraManager.instance == null) return;
        // A CutScene switches the main camera's object off while it plays; Basic leaves the camera
        // as it is.
        if (kind == eEventType.CutScene) CameraManager.instance.MainCamera.SceneObject.SetActive(!plays);
        else if (kind != eEventType.Basic) CameraManager.instance.SetOrvaneWorking(plays);
    }
}
