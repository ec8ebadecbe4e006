using System.Numerics;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>A thing on a stand on the table of a <see cref="WorkScene"/>, how many there are, and its name: what goes into the work.
/// What comes of it is a <see cref="CraftResult"/>.</summary>
public class ItemOnStand : Component, ILook
{
    /// <summary>Height of what lies below the stand.</summary>
    public const float Foot = NameHeight + PlateHeight;

    private const float NameHeight = 42, LineHeight = 30, PlateHeight = 32, StarSize = 15, SignSize = 24, Beside = 14;

    /// <summary>As shares of the thing's size: its stand or dish, the middle of that above its lower edge, and how high the feet of
    /// a thing are that lies in the dish, behind its rim.</summary>
    private const float StandSize = 1.06f, StandMiddle = 0.215f, InDish = 0.17f;

    /// <summary>What a model and a drawing leave free below a thing, which would hover otherwise.</summary>
    private const float ModelRim = 0.044f, DrawnRim = 0.13f;

    /// <summary>In what light a thing lies, by the colour that its drawing is named after.</summary>
    private static readonly Dictionary<string, Color> lights = new()
    {
        ["red"] = Color.Hex("FF7C86"), ["blue"] = Color.Hex("74B8FF"), ["sky"] = Color.Hex("8CDCFF"), ["green"] = Color.Hex("86E8A4"),
        ["violet"] = Color.Hex("BE92FF"), ["silver"] = Color.Hex("D4E2FF"), ["copper"] = Color.Hex("FFB48C"),
    };

    [Ui] private uItemCard card;
    [Ui] private Image figure, stand, rim, title, touch, sign;
    [Ui] private SceneObject plate;
    [Ui] private QelText name, count;
    [Ui] private List<Image> stars;

    private Action? tapped;

    protected virtual float Size => 126;

    protected virtual string Cushion => "violet";

    /// <summary>How large a figure is and how high its picture begins, as shares of a thing's size.</summary>
    protected virtual (float Size, float Foot) Figure => (1.62f, 0.09f);

    /// <summary>What shines behind it.</summary>
    protected virtual Box? Light(float middle) => null;

    protected virtual void Shine(Color colour) { }

    Box ILook.Look()
    {
        float size = Size, wide = size * StandSize, middle = wide * StandMiddle;
        var thing = Widget(out card);
        card.LeaveOutFrame(hasPlate: false);
        // Somebody who holds a shield is wider than his place.
        var reach = new Box("touch").As(out touch).At(Alignment.LowerCenter, 0, 0, size, size * (1 + InDish)).OnClick(OnTap).Hidden();
        touch.Color = Color.Clear;
        return Column(
                Place(
                        Light(size * (InDish + 0.48f)),
                        ShopLooks.Shadow().At(Alignment.LowerCenter, 0, -size * 0.1f, wide * 1.2f, wide * 0.44f),
                        Disc(Cushion, wide, middle).As(out stand),
                        ShopLooks.Shadow().At(Alignment.LowerCenter, 0, size * 0.14f, size * 0.86f, size * 0.2f),
                        thing.At(Alignment.LowerCenter, 0, 0, size, size),
                        Picture(out figure)
                            .At(Alignment.LowerCenter, 0, size * Figure.Foot, size * Figure.Size, size * Figure.Size)
                            .Hidden(),
                        Disc(Cushion, wide, middle).As(out rim),
                        reach
                    )
                    .Width(size)
                    .Height(size * (1 + InDish)),
                Row(
                        Row(Picture(out sign, size: SignSize).Hidden(), SummonWidgets.Stars(out stars, StarSize), Value(out count).Hug())
                            .Tight()
                            .Center()
                            .On("amount")
                            .Pad(12, 0)
                            .Hug()
                            .As(out plate)
                    )
                    .Center()
                    .Height(PlateHeight),
                Row(Label(out name).Edged().Center().Grow()).On("amount").Pad(6, 0).Height(NameHeight).As(out title)
            )
            .Flush()
            .Center()
            .Width(size + Beside)
            .Hug();
    }

    /// <summary>What goods stand on.</summary>
    /// <param name="middle">How high the middle of the cushion is.</param>
    /// <param name="kind">A "stand", or a "dish" with its "brim" before what lies in it.</param>
    internal static Box Disc(string cushion, float size, float middle, string kind = "stand")
    {
        var disc = new Box("stand").As(out Image image);
        (image.Sprite, image.RaycastTarget) = (PictureKinds.Thing.Of($"{kind}_{cushion}"), false);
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
        touch.SceneObject.SetActive(false);
        // What is sealed can be sold, which one must know before it goes into the work.
        bool isSealed = Qel.Logics.Item.instance.GetItem(item.Index)?.Seal ?? item.Seal;
        sign.SceneObject.SetActive(isSealed);
        if (isSealed) Looks.Show(sign, Theme.Icon("mail"));
        plate.SetActive(true);
        bool isDrawn = item.eItemType != ItemType.Equipment && IconAtlases.Thing(item) is null;
        card.SceneObject.Rect.AnchoredPosition = new(0, Size * (InDish - (isDrawn ? DrawnRim : ModelRim) + 0.5f));
        StandIn("dish");
        title.Enabled = false;
        Shine(lights.GetValueOrDefault(item.Icon[(item.Icon.LastIndexOf('_') + 1)..], CraftResult.Lamp));
        uItemCardFunc.InitItem(card, item.Index, 0);
        card.onClick_ = () => ItemHelper.OnItemTooltip(item.Index, false);
        (name.text, count.text) = (item.ItemName.zorLevelString(), howMany);
        stars.ShowCount(uItemCardFunc.StarsOf(item));
    }

    /// <summary>Somebody or something that is larger than goods; without a picture the stand waits for it.</summary>
    /// <param name="kind">Of whoever stands there, before the stars.</param>
    public void ShowFigure(Sprite? picture, string words = "", int starCount = 0, Action? onTap = null, Sprite? kind = null)
    {
        SceneObject.SetActive(true);
        card.SceneObject.SetActive(false);
        figure.SceneObject.SetActive(picture is not null);
        touch.SceneObject.SetActive(onTap is not null);
        sign.SceneObject.SetActive(kind is not null);
        sign.Sprite = kind;
        plate.SetActive(starCount > 0);
        StandIn("stand");
        title.Enabled = words.Length > 0;
        title.SceneObject.WantHeight(LineHeight);
        (figure.Sprite, tapped) = (picture, onTap);
        (name.text, count.text) = (words, "");
        stars.ShowCount(starCount);
    }

    /// <summary>Loose things lie in a dish, whose rim is before their feet.</summary>
    private void StandIn(string kind)
    {
        stand.Sprite = PictureKinds.Thing.Of($"{kind}_{Cushion}");
        rim.Sprite = PictureKinds.Thing.Of("brim_" + Cushion);
        rim.Enabled = kind == "dish";
    }

    private void OnTap() => tapped?.Invoke();
}

/// <summary>What the work is done for: larger, and in the light.</summary>
public sealed class CraftResult : ItemOnStand
{
    internal static readonly Color Lamp = Color.Hex("FFDF94");

    [Ui] private Image[] lights_;

    protected override float Size => 164;

    protected override (float Size, float Foot) Figure => (1.2f, 0.06f);

    protected override string Cushion => "red";

    protected override Box? Light(float middle)
    {
        float size = Size;
        lights_ = new Image[2];
        return Place(
                Shine("glow", size * 2, 0.34f).As(out lights_[0]),
                Shine("rays", size * 2.1f, 0.42f).As(out lights_[1])
            )
            .At(Alignment.LowerCenter, 0, middle, 0, 0);
    }

    protected override void Shine(Color colour)
    {
        foreach (var light in lights_) light.Color = colour with { A = light.Color.A };
    }

    /// <summary>Lamplight around the middle of a place.</summary>
    internal static Box Shine(string particle, float size, float strength)
    {
        var box = new Box(particle).As(out Image light);
        (light.Sprite, light.Color) = ("particle/" + particle, Lamp with { A = strength });
        (light.Additive, light.RaycastTarget) = (1, false);
        return box.At(Alignment.MiddleCenter, 0, 0, size, size);
    }
}
