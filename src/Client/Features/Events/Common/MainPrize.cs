using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>
/// The prize that all others lead to. It stands free in the light, and a hero before his open invitation; its stars and its number lie on a
/// small plate at its foot.
/// </summary>
public class MainPrize : QelUIScenelet, ILook
{
    /// <summary>The width in a row with lesser prizes.</summary>
    public const float PlaceWidth = 240;

    private const float Foot = 18, TickSize = 84;

    /// <summary>An invitation and its light, as shares of the prize.</summary>
    private const float CardWidth = 0.66f, CardHeight = 0.86f;

    [Ui] private Image thing_;
    [Ui] private SceneObject invitation_, taken_;
    [Ui] private uItemCard plate_;

    private (int Item, int Count, bool IsTaken) shown_;
    private Action? claim_;

    protected virtual float Size => 204;
    protected virtual float PlateSize => 112;

    Box ILook.Look() =>
        Place(
                CraftResult.Shine("glow", Size * 1.6f, 0.5f),
                ShopLooks.Rays(Size * 1.7f, 0.9f),
                uPackageItem_comboInfo.Invitation(out invitation_, Size * CardWidth, Size * CardHeight, Foot + 6),
                ShopLooks.Shadow().At(Alignment.LowerCenter, 0, Foot - 8, Size * 0.92f, Size * 0.17f),
                Picture(out thing_).At(Alignment.LowerCenter, 0, Foot, Size, Size),
                Picture("check").As(out taken_).Hidden().At(Alignment.MiddleCenter, 0, 0, TickSize, TickSize),
                Widget(out plate_).At(Alignment.LowerCenter, 0, 0, PlateSize, PlateSize)
            )
            .OnClick(OnPress);

    /// <summary>Between what it is for and what is told of it.</summary>
    public static Box Stand(Box title, Box prize, params ReadOnlySpan<Box?> about) =>
        Column(
                Row(Row(title.Tint(Theme.Gold).Hug()).On("glass").Pad(18, 2).Hug()).Center(),
                prize,
                Column(about).On("glass").Pad(14, 6).Gap(3)
            )
            .Tight();

    /// <summary>Much money is a chest full of it; nothing for other things.</summary>
    public static Sprite? ChestOf(ItemTable item) => item.eItemType == ItemType.Wealth ? IconAtlases.Wares("chest_" + item.Icon) : null;

    public static void ShowThing(QelUIScenelet owner, int item, int count, Image picture)
    {
        var row = ItemTable.GetData(item);
        if (ChestOf(row) is { } hoard) Looks.Show(picture, hoard);
        // A ticket is richer as it is drawn.
        else if (row.Icon.StartsWith("ticket", StringComparison.Ordinal)) owner.ShowItem(item, picture);
        else owner.ShowLarge(item, count, picture);
    }

    /// <param name="claim">What a press does while the prize is due; otherwise it explains it.</param>
    public void Show(int item, int count, bool isTaken, Action? claim = null)
    {
        claim_ = claim;
        if (shown_ == (item, count, isTaken)) return;
        shown_ = (item, count, isTaken);
        var row = ItemTable.GetData(item);
        int hero = ShopLooks.BestHeroIn(item);
        invitation_.SetActive(hero > 0);
        if (hero > 0) Looks.Show(thing_, PictureKinds.Whole.Of(UnitTable.GetData(hero).Skin));
        else ShowThing(this, item, count, thing_);
        thing_.SceneObject.GetOrAddComponent<uGrayScale>().Init(!isTaken, false);
        taken_.SetActive(isTaken);
        plate_.ShowReward(item, count, isTaken);
        plate_.LeaveOutPicture();
        plate_.onClick_ = OnPress;
    }

    public void OnPress()
    {
        if (claim_ is not null) claim_();
        else ItemHelper.OnItemTooltip(shown_.Item, false);
    }
}
