/*
 * Builds the wheel of prizes, turns it to a given place and lets the lamps around it run. Show
 * puts the prizes on the cards in order, so that an index in that list is the place TurnTo
 * expects. TurnTo is a coroutine that asks Advance for the next angle in each frame and hands it
 * to Turn. The lamps run independently in OnFrame.
 */
using System.Collections;
using System.Numerics;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Shared;

/// <summary>A disc with the prizes around its rim and a pointer above it. Angles are in degrees.</summary>
public class CostumeWheel : Component, ILook
{
    /// <summary>
    /// A turn starts at 3240 degrees and counts down to its target, which lies below 360 for every
    /// place on the wheel.
    /// </summary>
    public const float Between = 360f / EventRouletteEvent.Places, StartAngle = 9 * 360;
    public const float Side = 540;
    private const float Radius = 160, CardSide = 92, LightRadius = 231, SecondsForALight = 0.5f;
    private const int Lights = 16;
    private const float BulbSize = 24, ShineSize = 84, Off = 0.4f;

    private static readonly Color[] lampions = [Color.Hex("FFC94A"), Color.Hex("FF7FB8"), Color.Hex("7FE0FF")];

    [Ui] private Transform roulette_, top_;
    [Ui] private uItemCard[] itemSlots_;
    [Ui] private Image[] decoLightObjList_;

    private float lightTime_;

    public IReadOnlyList<uItemCard> Cards => itemSlots_;

    Box ILook.Look()
    {
        var frame = Kit.Place(out SceneObject _, "frame").Size(Side).Hug();
        var disc = Put(Kit.Picture(out _, "wheel", Side, "wheel").As(out roulette_), frame, Vector2.Zero, Side);
        // The pointer's place is lit, whatever stands there.
        Put(Kit.Picture("wedge", Side).Tint(Color.White with { A = 0.85f }).As(out top_), disc, Vector2.Zero, Side);
        var cards = Kit.Several(out itemSlots_, EventRouletteEvent.Places);
        // Cards go clockwise from the top, so turning the disc back by i * Between brings card i
        // under the pointer.
        for (int i = 0; i < cards.Length; i++) Put(cards[i], disc, Around(i * Between, Radius), CardSide);
        // The half step puts the first bulb at 11.25 degrees, so that none stands at the very top,
        // where the pointer is.
        for (int i = 0; i < Lights; i++)
            Put(Kit.Picture("bulb", BulbSize), frame, Around((i + 0.5f) * 360 / Lights, LightRadius), BulbSize);
        var lights = Kit.Several(out decoLightObjList_, Lights, static (out light, i) =>
        {
            var shine = new Box("shine").Size(ShineSize).As(out light);
            (light.Sprite, light.Additive, light.RaycastTarget) = ("particle/glow", 1, false);
            return shine;
        });
        // Same angles and radius as the bulbs, so each shine lies over its bulb.
        for (int i = 0; i < Lights; i++) Put(lights[i], frame, Around((i + 0.5f) * 360 / Lights, LightRadius), ShineSize);
        Put(Kit.Picture("next", 64).Tint(Theme.Gold), frame, new(0, Side / 2 - 10), 64).Element.Transform.LocalRotation = Turned(-90);
        return frame;

        // Sine for x and cosine for y make 0 degrees the top and 90 the right.
        static Vector2 Around(float degrees, float radius) => radius * new Vector2(float.SinPi(degrees / 180), float.CosPi(degrees / 180));

        static Box Put(Box box, Box on, Vector2 at, float side)
        {
            box.Size(side).Element.Put(on.Element, Alignment.MiddleCenter, 0, 0, side, side);
            ((UIRect)box.Element.Transform).AnchoredPosition = at;
            return box;
        }
    }

    /// <summary>The angle after one frame: fast at first, ever slower towards the target, and never beyond it.</summary>
    public static float Advance(float angle, float target, float seconds)
    {
        // The speed depends on the angle left. In the last turn it falls from 1 at 360 degrees to
        // 0.1 at the target, so the wheel cannot stall before it. The target must be below 360, or
        // the divisor would not be positive.
        float turnsASecond = angle > 1080 ? 3 : angle > 360 ? (angle - 540) / 540 + 1 : (angle - target) / (360 - target) * 0.9f + 0.1f;
        float next = angle - turnsASecond * seconds * 360;
        // Within 5 degrees the exact target is returned, which TurnTo needs to end its loop. From
        // 96 towards 90, 0.05 seconds at 0.12 turns a second lead to 93.84, which is below 95, so
        // the result is 90.
        return next < target + 5 ? target : next;
    }

    public void Show(List<RandomBoxGroupTable> prizes)
    {
        // Zip stops at the shorter of the two, so surplus cards keep what they had and surplus
        // prizes are not shown.
        foreach (var (card, prize) in itemSlots_.Zip(prizes))
        {
            int code = prize.TableIndex;
            uItemCardFunc.InitItem(card, code, prize.Min);
            card.onClick_ = CostumeRules.SkinOf(code) is null
                ? () => ItemHelper.OnItemTooltip(code, false)
                : () => uCostume_DetailPopup.OpenFor(code);
        }
        Turn(0);
    }

    /// <summary>What a turn has brought, also when there was no room for it.</summary>
    public static (int? Item, int Count) PrizeOf(Rewards rewards) =>
        ItemHelper.ConvertToItemInfos(rewards).Concat(ItemHelper.ConvertToRemainRewardsItemInfos(rewards.RemainingRewards))
            .Select(static prize => (prize.ItemTable?.Index, prize.Count)).FirstOrDefault();

    public IEnumerator TurnTo(int place, Func<bool> isSkipped)
    {
        QelUISoundPlayer.PlaySound(eUISound.Event_Roulette, false);
        // Comparing floats for equality works here because both Advance and a skip end on the
        // target value itself.
        for (float angle = StartAngle, target = place * Between; angle != target;)
        {
            Turn(angle = isSkipped() ? target : Advance(angle, target, QelTime.DeltaTime));
            yield return null;
        }
        // After a full turn the sound is left to end by itself.
        if (isSkipped()) QelUISoundPlayer.StopSound(eUISound.Event_Roulette);
    }

    /// <summary>The cards stay upright.</summary>
    public void Turn(float angle)
    {
        roulette_.LocalRotation = Turned(angle);
        // The wedge and the cards are children of the disc, so the opposite angle cancels its
        // turn.
        top_.LocalRotation = Turned(-angle);
        foreach (var card in itemSlots_) card.Transform.LocalRotation = Turned(-angle);
    }

    protected override void OnFrame()
    {
        // The remainder runs from 0 to 16, so the round has a step with all lamps dim and one with
        // all bright, and lasts 8.5 seconds. After 3.2 seconds lit is 6, and lamps 0 to 5 shine.
        int lit = (int)((lightTime_ += QelTime.DeltaTime) / SecondsForALight) % (Lights + 1);
        for (int i = 0; i < Lights; i++) decoLightObjList_[i].Color = lampions[i % lampions.Length] with { A = i < lit ? 1 : Off };
    }

    private static Quaternion Turned(float degrees) => Quaternion.CreateFromYawPitchRoll(0, 0, float.DegreesToRadians(degrees));
}
