using System.Numerics;
using BattleSystem.Conditions.Actor;
using Host;
using Qel.Helpers;
using Rendering;

// What a great skill is named after appears large when the skill strikes: once, in the middle of those whom it meets.
public partial class ZORBattleObject
{
    private const string Marvel = "grand/", Double = Marvel + "shade";
    private const float OnGiant = 1.35f, Beyond = 1.1f, Beside = 1.4f, DoubleTime = 1;
    private const float Apart = 3, LongSeen = 0.5f, MarvelFade = 0.12f;

    private SkillTable? unseen;

    private void ShowMarvel()
    {
        var skill = unseen;
        unseen = null;
        if (skill == null || SkillHelper.GetSkillHitTable(skill.SkillHit01) is not { } hit) return;
        if (ConditionUtil.ResultOf(hit, 0) is not { ExtraEffect: { } picture } || !picture.StartsWith(Marvel, StringComparison.Ordinal))
            return;
        if (MiddleOfAims() is not { } target) return;
        bool isGiant = FootEffects.Suit(target);
        GiveWay(target.Transform.Position);
        GlintManager.SpawnEffectWithOption(
            target.ModelData,
            isGiant ? OnGiant : 1,
            picture,
            isStuckOnCharacter: false,
            eModelBone.Dummy_Root,
            default,
            default,
            1,
            shown => shown.Glint.Struck = target
        );
        if (picture == Double) LeaveDouble(target, isGiant);
    }

    // An earlier picture has been seen, or this one would cover it.
    private static void GiveWay(Vector3 place)
    {
        foreach (var effect in Effect.Visible)
        {
            if (!effect.Path.StartsWith(Marvel, StringComparison.Ordinal)) continue;
            bool isFar = Vector3.DistanceSquared(effect.Transform.Position, place) > Apart * Apart;
            if (isFar && effect.Age < LongSeen) continue;
            var whole = effect.GetComponentInParent<Glint>();
            if (whole != null) whole.StopSmoothly(MarvelFade);
        }
    }

    private ZORBattleObject? MiddleOfAims()
    {
        var middle = Vector3.Zero;
        foreach (var target in aimedAt) middle += target.Transform.Position / aimedAt.Count;
        return aimedAt
            .Where(static target => target is { ModelData: not null })
            .MinBy(target => Vector3.DistanceSquared(target.Transform.Position, middle));
    }

    // It has cut through and stands behind the foe; behind a giant nobody would see it.
    private void LeaveDouble(ZORBattleObject target, bool isGiant)
    {
        if (ModelData.GetComponentInChildren<ModelRenderer>() is not { } body) return;
        var (from, to) = (ElbowRoom.Shown(Transform.Position, this), ElbowRoom.Shown(target.Transform.Position, target));
        var way = ((to - from) with { Y = 0 }).Normalized();
        var place = isGiant ? from - new Vector3(0, 0, Beside) : to + way * (target.Radius + Beyond);
        body.GetOrAddComponent<AfterImage>().Leave(place, DoubleTime, Color.Hex("C88AFF"), Color.Hex("3A1068"));
    }
}
