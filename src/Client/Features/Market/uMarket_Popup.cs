using Host;
using Qel.Events.Trade;
using Qel.Shared;
using static GlintManager;
using static Kit;

/// <summary>What a trade has brought the player.</summary>
[Template("uis/kor/lobby/popup_trade_message")]
public partial class uMarket_Popup : UIBase, ILook
{
    private const float SceneHeight = 336, CardSize = 190;

    [Ui] private QelText title_, desc_;
    [Ui] private Transform gridRectTransform_;

    private ZORGlint? titleEffect_;
    private ZORGlint?[] itemEffects_ = [];

    Box ILook.Look() => ResultSheet(Title(out title_), OnVerify,
        Paragraph(out desc_).Sized(Letters.Large).Center(),
        Layers(Place(ShopLooks.Rays(620, 0.7f)), ShopLooks.Table(out gridRectTransform_, CardSize, above: 136))
            .On("well")
            .As(out RectMask _)
            .Before(MarketWidgets.Scales, Looks.Undimmed, Looks.FairView)
            .Height(SceneHeight));

    public static void Open(int title, int desc, List<TradeLine> lines) =>
        UIManager.OpenUI<uMarket_Popup>(
            eUIType.lobby_Market_Popup,
            popup =>
            {
                if (popup != null)
                    popup.Show(title, desc, lines);
            }
        );

    public void OnVerify() => UIManager.CloseUI(this);
    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    protected override void OnDisabled() => ClearEffects();

    private void ClearEffects()
    {
        ClearGlint(ref titleEffect_);
        foreach (ref var effect in itemEffects_.AsSpan()) ClearGlint(ref effect);
    }

    private void Show(int title, int desc, List<TradeLine> lines)
    {
        title_.SetSystemString(title);
        desc_.text = desc == 0 ? "" : desc.zorSystemString();
        ClearEffects();
        itemEffects_ = new ZORGlint?[lines.Count];
        gridRectTransform_.DestroyChildren();
        foreach (var (place, line) in lines.Index())
        {
            if (line.Type == eExchangeType.GenericItem)
            {
                var heap = Templates.Get<uPackageItem_Goods>().Copy(gridRectTransform_.SceneObject).GetComponent<uPackageItem_Goods>()!;
                heap.Show((int)line.Id, 0, line.Count, Utill.GetNumericString(line.Count));
                heap.Transform.Shine(ref itemEffects_[place], eEffectTag.ItemRewardEffect2);
                continue;
            }
            var card = uItemCard.CreateUI(gridRectTransform_, uItemCard.Size.Small)!;
            if (line.Type == eExchangeType.Hero) uItemCardFunc.InitHero(card, heroId: line.Id, false);
            else uItemCardFunc.InitEquipItem(card, serial: line.Id);
            card.Transform.Shine(ref itemEffects_[place], eEffectTag.ItemRewardEffect2, line.Type != eExchangeType.Hero);
        }
        title_.Transform.Shine(ref titleEffect_, eEffectTag.ItemRewardEffect2Title);
        QelUISoundPlayer.PlaySound(eUISound.UIOpen_Reward, false);
    }
}
