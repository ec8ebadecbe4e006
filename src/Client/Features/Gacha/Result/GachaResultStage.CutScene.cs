using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;

/// <remarks>The cut-scene has three parts: the spell, a wait for the player's touch, and the burst. Its colour gives away the best
/// card.</remarks>
public abstract partial class GachaResultStage
{
    /// <summary>The camera and who casts the spell. They belong to the part that plays.</summary>
    [Set] protected Transform actors_ = null!;

    [Set] protected SceneObject summoner_ = null!;

    private static readonly string[] groups = ["normal", "good", "very good"];

    // Where the burst leaves the camera. A cut-scene that is cut short ends there too.
    private static readonly Vector3 beforeTheCards = new(0, 1.5f, -5), downToTheStage = new(4.6f, 0, 0);

    private QelTimeLine? timeline_, loop, end, playing;

    public bool IsPlayCutScene => playing != null && playing == timeline_;
    public bool IsLoopCutScenePlay => playing != null && playing == loop;

    private eUISound CutSceneSound =>
        Kind == TreasureType.MythicHero ? eUISound.Gacha_CutScene_MythicHero
        : Kind.GivesHeroes() ? Kind.IsSealed() ? eUISound.Gacha_CutScene_Hero_Sealed : eUISound.Gacha_CutScene_Hero
        : Kind.GivesEquipment() ? Kind.IsSealed() ? eUISound.Gacha_CutScene_Equip_Sealed : eUISound.Gacha_CutScene_Equip
        : Kind.IsSealed() ? eUISound.Gacha_CutScene_Accessories_Sealed : eUISound.Gacha_CutScene_Accessories;

    private void PlayCutScene()
    {
        if (timeline_ == null)
            (timeline_, loop, end) = (
                QelTimeLine.Make("summon", SceneObject),
                QelTimeLine.Make("summon_wait", SceneObject),
                QelTimeLine.Make("summon_burst", SceneObject)
            );
        // A mythic summon is good in any case, so its colours count one less.
        int rarity = Math.Clamp((int)bestGachaDirecting_.CutsceneCardColor - (Kind == TreasureType.MythicHero ? 1 : 0), 0, 2);
        foreach (var part in (QelTimeLine[])[timeline_!, loop!, end!])
            foreach (var (level, group) in groups.Index()) part.SetMuteGroupTrack(group, level != rarity);
        PlayOnly(timeline_);
        QelUISoundPlayer.PlaySound(CutSceneSound, false);
    }

    /// <summary>Past the timeline's own start, which would take the interface away.</summary>
    private void PlayOnly(QelTimeLine? part)
    {
        var before = playing;
        if (before != null) before.GetComponent<Timeline>()!.Cut();
        if (part != null) part.SceneObject.SetActive(true);
        actors_.SetParent(part == null ? Transform : part.Transform);
        if (before != null && before != part) before.SceneObject.SetActive(false);
        summoner_.SetActive((playing = part) != null);
        if (part == null && camera_ != null)
            (camera_!.Transform.LocalPosition, camera_.Transform.LocalAngles) = (beforeTheCards, downToTheStage);
        if (part != null) part.GetComponent<Timeline>()!.Play();
    }

    /// <summary>A timeline isn't cut short from within one of its own events.</summary>
    private IEnumerator InNextFrame(Action act)
    {
        yield return null;
        if (IsPlayCutScene) act();
    }
}
