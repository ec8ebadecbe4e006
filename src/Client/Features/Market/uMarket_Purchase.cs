using Host;
using Qel.Shared;
using static Kit;
using Exchange = Qel.Logics.Exchange;
using ExchangeItem = Qel.Objects.ExchangeItem;

/// <summary>A listing in detail, beside what such things have cost lately.</summary>
[Template("uis/kor/lobby/lobby_market_purchase")]
public partial class uMarket_Purchase : UIBase, ILook
{
    private const int LacksEmeralds = 4423, LacksSapphires = 4475, EmeraldQuestion = 4435, SapphireQuestion = 4473;

    [Ui] private QelText maxPrice_, minPrice_, avgPrice_, piecePrice_, sellPrice_;
    [Ui] private Transform transItemInfo;

    private ExchangeItem? exchangeItem_;

    Box ILook.Look() =>
        Popup(
            PopupSize.Wide,
            Title(Texts.Buy),
            OnClose,
            Row(
                    Column(Place(out transItemInfo)).Width(560).Height(460).Before("meadow_harbour", 0.7f),
                    Column(
                        Heading("lately"),
                        Panel(
                            MarketWidgets.Price("average", out avgPrice_),
                            MarketWidgets.Price("highest", out maxPrice_),
                            MarketWidgets.Price("lowest", out minPrice_)
                        ),
                        Space(),
                        Panel(MarketWidgets.Price("each", out piecePrice_), MarketWidgets.Price(Texts.TotalPrice, out sellPrice_)),
                        Button(OnPurchase, Texts.Buy).Main()
                    )
                )
                .Loose()
        );

    public void Init(ExchangeItem entry, int avgPrice, int highPrice, int lowPrice)
    {
        exchangeItem_ = entry;
        (avgPrice_.text, maxPrice_.text) = (Utill.GetNumericString(avgPrice), Utill.GetNumericString(highPrice));
        (minPrice_.text, sellPrice_.text) = (Utill.GetNumericString(lowPrice), Utill.GetNumericString(entry.Price));
        piecePrice_.text = MarketWidgets.PriceToString(entry.Price / (float)Math.Max(1, entry.count));
        transItemInfo.DestroyChildren();
        if (entry.type == eExchangeType.Hero)
        {
            var hero = Details<uTooltipPopup_UnitItemInfo>(uTooltipPopup.eTooltipContentsType.UnitItemInfo);
            hero.Init(entry.itemId, entry.level, entry.evolve);
            hero.SetActive_BtnClose(false);
            Fit(hero);
            return;
        }
        var thing = Details<uTooltipPopup_EquipItemInfo>(uTooltipPopup.eTooltipContentsType.EquipItemInfo);
        if (entry.type == eExchangeType.EquipItem) thing.Init(Qel.Objects.EquipItem.GetDummyEquipItem(entry), false);
        else thing.ResetForNormalItem(ItemTable.GetData(entry.itemId));
        thing.SetActive_BtnClose(false);
        Fit(thing);
    }

    public void OnPurchase()
    {
        if (exchangeItem_ is not { } entry) return;
        if (Utill.CheckHaveAtResource(Exchange.MarketResourceType, entry.Price))
            MarketWidgets.AskToPay(
                entry.Price,
                MarketWidgets.PaysInEmeralds ? EmeraldQuestion : SapphireQuestion,
                entry,
                () => Exchange.RequestAuctionPurchaseItem(entry)
            );
        else
            uPopupCommon.OpenUI(PopupType.Default, MarketWidgets.PaysInEmeralds ? LacksEmeralds : LacksSapphires);
    }

    public void OnClose() => UIManager.CloseUI(this);
    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();

    private T Details<T>(uTooltipPopup.eTooltipContentsType kind) where T : Component =>
        UIManager.CreateUIObject(ContentsLoadInfo.ContentsToPath(kind), transItemInfo)!.GetComponent<T>()!;

    private void Fit(Component panel)
    {
        var share = transItemInfo.SceneObject.Rect.Size / panel.SceneObject.Rect.Size;
        panel.Transform.LocalScale = new(MathF.Min(1, MathF.Min(share.X, share.Y)));
    }
}
