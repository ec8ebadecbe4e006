using Host;
using Qel.Events.Trade;
using Qel.Shared;
using static GlintManager;
using static Kit;

/// <summary>What a trade has brought the player.</summary>
[Template("uis/kor/lobby/popup_trade_message")]
public partial class uMarket_Popup : UIBase, ILook
{
    private const float TraderWidth = 224, TraderHeight = 236, CardSize = 156;

    [Ui] private QelText title_, desc_;
    [Ui] private Transform gridRectTransform_;

    private ZORGlint? titleEffect_;
    private ZORGlint?[] itemEffects_ = [];

    Box ILook.Look() => ResultSheet(Title(out title_), OnVerify,
        Row(
                MarketWidgets.TraderClose(TraderWidth, TraderHeight, "proud"),
                Column(Paragraph(out desc_).Sized(Letters.Large).Center(), Cards(out gridRectTransform_, CardSize)).Loose().Center().Grow()
            )
            .Loose());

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
            var card = uItemCard.CreateUI(gridRectTransform_, uItemCard.Size.Small)!;
            if (line.Type == eExchangeType.Hero) uItemCardFunc.InitHero(card, heroId: line.Id, false);
            else if (line.Type == eExchangeType.EquipItem) uItemCardFunc.InitEquipItem(card, serial: line.Id);
            else uItemCardFunc.InitItem(card, (int)line.Id, line.Count);
            bool isMoney = line.Type == eExchangeType.GenericItem && Qel.Helpers.ItemHelper.IsResourceItem((int)line.Id);
            if (isMoney && card.GetIcon is Image picture) card.ShowHeap((int)line.Id, line.Count, picture);
            card.Transform.Shine(ref itemEffects_[place], eEffectTag.ItemRewardEffect2, line.Type != eExchangeType.Hero);
        }
        title_.Transform.Shine(ref titleEffect_, eEffectTag.ItemRewardEffect2Title);
        QelUISoundPlayer.PlaySound(eUISound.UIOpen_Reward, false);
    }
}
