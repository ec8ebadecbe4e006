/*
 * Confirms a purchase with a picture of the product, its name, the amount received and a hint
 * about the mailbox. OnOpenUI only stores the product; OnShowUI fills the sheet from it, or closes
 * the popup at once when there is none. Products that include costumes get a taller stage with
 * somebody wearing them in place of the icon. The glint started on show is held in a field and has
 * to be cleared on hide.
 */
using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>Says that a product was bought, and whether something waits in the mailbox.</summary>
[Template("uis/kor/common/pakage_buy_popup"), Window(eUIType.common_PackageRewardPopup)]
public partial class uPackageRewardPopup : UIBase, ILook
{
    public class Param : QelDataPool<Param>
    {
        public CashShopTable? cashShopTable;

        // The data may be back in its pool before the popup reads it.
        protected override void OnReset() { }
    }

    private const int formatIndex_ = 1050112;
    private const float StageHeight = 250, WearerHeight = 384, GoodsSize = 220;

    /// <summary>Where somebody shows his new clothes.</summary>
    private const string Stairs = "hall_stairs";

    [Ui] private Image icon_, scene_, amountIcon_;
    [Ui] private QelText desc_, amount_;
    [Ui] private SceneObject mailTip_, amountPlace_, rays_;
    [Ui] private LayoutElement stage_;

    private CashShopTable? product_;
    private ZORGlint? effect_;

    public uPackageRewardPopup() => layer_ = eUILayer.layer_popup;

    /// <summary>
    /// The rays measure 220 * 1.9 = 418 on a stage 250 high, so the mask is needed to keep them
    /// inside it. The scene lies behind them, and the stage's LayoutElement is kept because
    /// OnShowUI changes its height.
    /// </summary>
    Box ILook.Look() =>
        ResultSheet(
            Title("title"),
            OnClose,
            Column(
                    Place(
                            ShopLooks.Rays(GoodsSize * 1.9f).As(out rays_),
                            Picture(out icon_).At(Alignment.MiddleCenter, 0, 0, GoodsSize, GoodsSize)
                        )
                        .On("well")
                        .Height(StageHeight).As(out stage_).As(out RectMask _).Before(out scene_),
                    Row(Row(Heading(out desc_).Tint(Theme.Brown).Hug()).On("ribbon").Pad(50, 4).Hug().Height(54)).Center(),
                    Row(Row(Picture(out amountIcon_, size: 34), Heading(out amount_)).On("pill").Pad(18, 6).Tight().Center().Hug())
                        .Center()
                        .As(out amountPlace_),
                    Row(Picture("mail", 28), Label("mailTip").Sized(Letters.Large)).Tight().Center().As(out mailTip_)
                )
                .Center()
        );

    public override IEnumerator OnOpenUI(object? param)
    {
        // Assigned even when the parameter is null or of another type, so a product from an
        // earlier opening can't be shown again.
        product_ = (param as Param)?.cashShopTable;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (product_ is null)
        {
            OnClose();
            return;
        }
        ShopLooks.ShowProduct(Icon, product_, icon_);
        // An empty list means an ordinary product. The checks on its count below choose between
        // icon and wearer, and between the heights 250 and 384.
        var costume = CostumeRules.GetIncludedSkins(product_);
        icon_.SceneObject.Rect.SizeDelta = new(GoodsSize);
        // Size and colour are set after ShowProduct has filled the icon. With a costume the icon
        // is made transparent but not switched off, since its transform still carries the glint
        // started below.
        icon_.Color = costume.Count > 0 ? Color.Clear : Color.White;
        stage_.MinHeight = stage_.PreferredHeight = costume.Count > 0 ? WearerHeight : StageHeight;
        // Nothing lies over new clothes.
        rays_.SetActive(costume.Count == 0);
        // Tried first for every product. A costume then replaces the result, and otherwise the
        // stairs are the fallback if the scene is still not enabled.
        scene_.ShowScene(product_, PictureKinds.LandmarkOverCards);
        if (costume.Count > 0)
        {
            // The first costume alone decides who wears the clothes, even if the product includes
            // several.
            string wearer = IconAtlases.ModelOf($"{ItemTable.GetData(costume[0]).TypeValue}");
            Looks.ShowPlace(scene_, $"{Stairs}/{wearer}?carries=none+content", view: PictureKinds.PodiumHost);
        }
        else if (!scene_.Enabled) Looks.ShowPlace(scene_, Stairs, view: PictureKinds.LandmarkOverCards);
        (scene_.Enabled, scene_.Color) = (true, Color.White);
        desc_.SetSystemString(formatIndex_, $"[{product_.GoodsName.zorLevelString()}]");
        var sum = ShopLooks.SumOf(ShopRules.GoodsOf(product_));
        // False both for no sum and for a count of 1, so a single item shows no amount. The block
        // below still fills icon and text for a count of 1, but they stay hidden with their place.
        amountPlace_.SetActive(sum is { Count: > 1 });
        if (sum is var (item, count))
        {
            var money = ItemTable.GetData(item);
            Icon?.GetIcon(money.IconFolder, money.Icon, amountIcon_);
            amount_.text = Utill.GetNumericString(count);
        }
        // Both conditions must hold: After_7Days products show no hint even when SendsMail is
        // true.
        mailTip_.SetActive(product_.ePackageItemType != PackageItemType.After_7Days && ShopRules.SendsMail(product_));
        ShowUIEffect(GlintManager.eEffectTag.PackageBuyPopup, icon_.Transform, ref effect_, 1);
    }

    public override void OnHideUI()
    {
        GlintManager.ClearGlint(ref effect_);
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);
}
