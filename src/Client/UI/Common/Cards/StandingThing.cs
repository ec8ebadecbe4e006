using System.Numerics;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>A thing on a stand on the table of a <see cref="WorkScene"/>, how many there are, and its name: what goes into the work.
/// What comes of it is a <see cref="MadeThing"/>.</summary>
public class StandingThing : Component, ILook
{
    /// <summary>Of what lies below the stand.</summary>
    public const float Foot = NameHeight + PlateHeight;

    private const float NameHeight = 42, PlateHeight = 32, StarSize = 15, Beside = 14;

    /// <summary>As shares of the thing's size: its stand, the middle of that above its lower edge, and where the thing stands on
    /// it.</summary>
    private const float StandSize = 1.06f, StandMiddle = 0.215f, OnStand = 0.215f;

    [Ui] private uItemCard card;
    [Ui] private QelText name, count;
    [Ui] private List<Image> stars;

    protected virtual float Size => 126;

    protected virtual string Cushion => "violet";

    /// <summary>What shines behind it.</summary>
    protected virtual Box? Light(float middle) => null;

    Box ILook.Look()
    {
        float size = Size, stand = size * StandSize;
        var thing = Widget(out card);
        card.LeaveOutFrame(hasPlate: false);
        var disc = new Box("stand").As(out Image cushion);
        (cushion.Sprite, cushion.RaycastTarget) = (new Sprite("portrait/treasure/stand_" + Cushion, new(512)), false);
        return Column(
                Place(
                        Light(size * (OnStand + 0.46f)),
                        ShopLooks.Shadow().At(Alignment.LowerCenter, 0, -size * 0.1f, stand * 1.2f, stand * 0.44f),
                        disc.At(Alignment.LowerCenter, 0, stand * (StandMiddle - 0.5f), stand, stand),
                        ShopLooks.Shadow().At(Alignment.LowerCenter, 0, size * (OnStand - 0.04f), size * 0.8f, size * 0.17f),
                        thing.At(Alignment.LowerCenter, 0, size * OnStand, size, size)
                    )
                    .Width(size)
                    .Height(size * (1 + OnStand)),
                Row(
                        Row(SummonWidgets.Stars(out stars, StarSize), Value(out count).Hug()).Tight().Center().On("amount").Pad(12, 0).Hug()
                    )
                    .Center()
                    .Height(PlateHeight),
                Label(out name).Edged().Center().Height(NameHeight)
            )
            .Flush()
            .Center()
            .Width(size + Beside)
            .Hug();
    }

    /// <summary>Many side by side are smaller.</summary>
    public void Shrink(int together)
    {
        float scale = together > 2 ? 2.6f / together : 1;
        Transform.LocalScale = new(new Vector2(scale), 1);
        SceneObject.Rect.Pivot = new(0.5f, 0);
        SceneObject.GetOrAddComponent<LayoutElement>().PreferredWidth = (Size + Beside) * scale;
    }

    /// <param name="isEnough">Says so in green, for what goes in.</param>
    public void Show(ItemTable? item, string howMany, bool isEnough = false)
    {
        count.Color = isEnough ? QelColor.UpDeltaColor : Theme.Cream;
        SceneObject.SetActive(item is not null);
        if (item is null) return;
        uItemCardFunc.InitItem(card, item.Index, 0);
        card.onClick_ = () => ItemHelper.OnItemTooltip(item.Index, false);
        (name.text, count.text) = (item.ItemName.zorLevelString(), howMany);
        stars.ShowCount(uItemCardFunc.StarsOf(item));
    }
}

/// <summary>What the work is done for: larger, and in the light.</summary>
public sealed class MadeThing : StandingThing
{
    private static readonly Color lamp = Color.Hex("FFE7A8");

    protected override float Size => 164;

    protected override string Cushion => "red";

    protected override Box? Light(float middle)
    {
        float size = Size;
        return Place(Shine("glow", 2.1f, 0.62f), Shine("rays", 1.9f, 0.55f), Shine("glow", 1.1f, 0.5f))
            .At(Alignment.LowerCenter, 0, middle, 0, 0);

        Box Shine(string particle, float share, float strength)
        {
            var box = new Box(particle).As(out Image light);
            (light.Sprite, light.Color) = ("particle/" + particle, lamp with { A = strength });
            (light.Additive, light.RaycastTarget) = (1, false);
            return box.At(Alignment.MiddleCenter, 0, 0, size * share, size * share);
        }
    }
}
