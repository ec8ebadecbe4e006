using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>Says that a product was bought, and whether something waits in the mailbox.</summary>
[Template("uis/kor/common/pakage_buy_popup")]
public partial class uPackageRewardPopup : UIBase, ILook
{
    public class Param : QelDataPool<Param>
    {
        public CashShopTable? cashShopTable;

        // It may be back in its pool before the popup reads it.
        protected override void OnReset() { }
    }

    private const int formatIndex_ = 1050112;
    private const float StageHeight = 348, WearerSize = 336, GoodsSize = 230;

    /// <summary>Where somebody shows his new clothes.</summary>
    private const string Ballroom = "hall_ballroom";

    [Ui] private Image icon_, scene_, amountIcon_;
    [Ui] private QelText desc_, amount_;
    [Ui] private SceneObject mailTip_, amountPlace_;

    private CashShopTable? product_;
    private ZORGlint? effect_;

    public uPackageRewardPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() =>
        ResultSheet(
            Title("title"),
            OnClose,
            Column(
                    Layers(ShopLooks.Shining(out icon_, WearerSize)).On("well").Height(StageHeight).As(out RectMask _).Before(out scene_),
                    Heading(out desc_).Center(),
                    Row(Row(Picture(out amountIcon_, size: 34), Heading(out amount_)).On("pill").Pad(18, 6).Tight().Center().Hug())
                        .Center()
                        .As(out amountPlace_),
                    Note("mailTip").As(out mailTip_)
                )
                .Center()
        );

    public override IEnumerator OnOpenUI(object? param)
    {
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
        bool isWorn = CostumeRules.GetIncludedSkins(product_).Count > 0;
        icon_.SceneObject.Rect.SizeDelta = new(isWorn ? WearerSize : GoodsSize);
        scene_.ShowScene(product_);
        if (isWorn || !scene_.Enabled) Looks.ShowPlace(scene_, Ballroom, Looks.Undimmed, Looks.BlurredView);
        scene_.Enabled = true;
        desc_.SetSystemString(formatIndex_, $"[{product_.GoodsName.zorLevelString()}]");
        var sum = ShopLooks.SumOf(ShopRules.GoodsOf(product_));
        amountPlace_.SetActive(sum is { Count: > 1 });
        if (sum is var (item, count))
        {
            var money = ItemTable.GetData(item);
            Icon?.GetIcon(money.IconFolder, money.Icon, amountIcon_);
            amount_.text = Utill.GetNumericString(count);
        }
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
