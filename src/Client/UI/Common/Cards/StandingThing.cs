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

    /// <summary>What a drawing leaves free below a thing, which would hover otherwise.</summary>
    private const float DrawnRim = 0.13f;

    [Ui] private uItemCard card;
    [Ui] private Image figure;
    [Ui] private SceneObject plate;
    [Ui] private QelText name, count;
    [Ui] private List<Image> stars;

    private Action? tapped;

    protected virtual float Size => 126;

    protected virtual string Cushion => "violet";

    /// <summary>How large a figure is and how high its picture begins, as shares of a thing's size.</summary>
    protected virtual (float Size, float Foot) Figure => (1.34f, 0.12f);

    /// <summary>What shines behind it.</summary>
    protected virtual Box? Light(float middle) => null;

    Box ILook.Look()
    {
        float size = Size, stand = size * StandSize;
        var thing = Widget(out card);
        card.LeaveOutFrame(hasPlate: false);
        return Column(
                Place(
                        Light(size * (OnStand + 0.46f)),
                        ShopLooks.Shadow().At(Alignment.LowerCenter, 0, -size * 0.1f, stand * 1.2f, stand * 0.44f),
                        Disc(Cushion, stand, stand * StandMiddle),
                        ShopLooks.Shadow().At(Alignment.LowerCenter, 0, size * (OnStand - 0.04f), size * 0.8f, size * 0.17f),
                        thing.At(Alignment.LowerCenter, 0, size * OnStand, size, size),
                        Picture(out figure)
                            .At(Alignment.LowerCenter, 0, size * Figure.Foot, size * Figure.Size, size * Figure.Size)
                            .OnClick(OnTap)
                            .Hidden()
                    )
                    .Width(size)
                    .Height(size * (1 + OnStand)),
                Row(
                        Row(SummonWidgets.Stars(out stars, StarSize), Value(out count).Hug())
                            .Tight()
                            .Center()
                            .On("amount")
                            .Pad(12, 0)
                            .Hug()
                            .As(out plate)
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

    /// <summary>What goods stand on.</summary>
    /// <param name="middle">How high the middle of the cushion is.</param>
    internal static Box Disc(string cushion, float size, float middle)
    {
        var disc = new Box("stand").As(out Image image);
        (image.Sprite, image.RaycastTarget) = (new Sprite("portrait/treasure/stand_" + cushion, new(512)), false);
        return disc.At(Alignment.LowerCenter, 0, middle - size / 2, size, size);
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
        card.SceneObject.SetActive(true);
        figure.SceneObject.SetActive(false);
        plate.SetActive(true);
        bool isDrawn = item.eItemType != ItemType.Equipment && IconAtlases.Thing(item) is null;
        card.SceneObject.Rect.AnchoredPosition = new(0, Size * (isDrawn ? OnStand - DrawnRim : OnStand));
        uItemCardFunc.InitItem(card, item.Index, 0);
        card.onClick_ = () => ItemHelper.OnItemTooltip(item.Index, false);
        (name.text, count.text) = (item.ItemName.zorLevelString(), howMany);
        stars.ShowCount(uItemCardFunc.StarsOf(item));
    }

    /// <summary>Somebody or something that is larger than goods; without a picture the stand waits for it.</summary>
    public void ShowFigure(Sprite? picture, string title = "", int starCount = 0, Action? onTap = null)
    {
        SceneObject.SetActive(true);
        card.SceneObject.SetActive(false);
        figure.SceneObject.SetActive(picture is not null);
        plate.SetActive(starCount > 0);
        (figure.Sprite, tapped) = (picture, onTap);
        (name.text, count.text) = (title, "");
        stars.ShowCount(starCount);
    }

    private void OnTap() => tapped?.Invoke();
}

/// <summary>What the work is done for: larger, and in the light.</summary>
public sealed class MadeThing : StandingThing
{
    private static readonly Color lamp = Color.Hex("FFE7A8");

    protected override float Size => 164;

    protected override (float Size, float Foot) Figure => (1.2f, 0.06f);

    protected override string Cushion => "red";

    protected override Box? Light(float middle)
    {
        float size = Size;
        return Place(Shine("glow", size * 2.1f, 0.62f), Shine("rays", size * 1.9f, 0.55f), Shine("glow", size * 1.1f, 0.5f))
            .At(Alignment.LowerCenter, 0, middle, 0, 0);
    }

    /// <summary>Lamplight around the middle of a place.</summary>
    internal static Box Shine(string particle, float size, float strength)
    {
        var box = new Box(particle).As(out Image light);
        (light.Sprite, light.Color) = ("particle/" + particle, lamp with { A = strength });
        (light.Additive, light.RaycastTarget) = (1, false);
        return box.At(Alignment.MiddleCenter, 0, 0, size, size);
    }
}
