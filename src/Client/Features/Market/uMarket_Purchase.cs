using System.Numerics;
using Host;
using Qel.Shared;
using static Kit;
using Exchange = Qel.Logics.Exchange;
using ExchangeItem = Qel.Objects.ExchangeItem;

/// <summary>A listing in detail, beside what such things have cost lately.</summary>
[Template("uis/kor/lobby/lobby_market_purchase")]
public partial class uMarket_Purchase : UIBase, ILook
{
    private const int EmeraldQuestion = 4435, SapphireQuestion = 4473;
    private const int DearerText = 60191351, CheaperText = 60191352;
    private const float Rim = 16, HeroHeight = 294, PriceSize = 50;

    [Ui] private QelText maxPrice_, minPrice_, avgPrice_, piecePrice_, sellPrice_;
    [Ui] private QelText verdict_;
    [Ui] private Transform transItemInfo;
    [Ui] private Image hero_;

    private ExchangeItem? exchangeItem_;

    Box ILook.Look() =>
        Popup(
            PopupSize.Wide,
            Title(Texts.Buy),
            OnClose,
            Row(
                    Layers(
                            Place(
                                ShopLooks.Rays(620, 0.35f),
                                Picture(out hero_).At(Alignment.UpperCenter, 0, -6, HeroHeight * 0.6875f, HeroHeight)
                            ),
                            Place(out transItemInfo)
                        )
                        .On("well")
                        .Before("meadow_lanterns", Looks.Undimmed, Looks.FairView)
                        .Width(560)
                        .Height(460)
                        .As(out RectMask _),
                    Column(
                        Heading("lately"),
                        Panel(
                            MarketWidgets.Price("average", out avgPrice_),
                            MarketWidgets.Price("highest", out maxPrice_),
                            MarketWidgets.Price("lowest", out minPrice_)
                        ),
                        Column(
                                MarketWidgets.Price("each", out piecePrice_),
                                Space(),
                                Label(Texts.TotalPrice).Tint(Theme.Muted).Center(),
                                Row(Picture("gem_green", 58), Title(out sellPrice_).Sized(PriceSize)).Gap(10).Center(),
                                Value(out verdict_).Center(),
                                Space()
                            )
                            .On("inset")
                            .Pad(14, 10)
                            .Tight()
                            .Grow(),
                        Button(OnPurchase, Texts.Buy).Main().Height(64)
                    )
                )
                .Loose()
        );

    public void Init(ExchangeItem entry, int avgPrice, int highPrice, int lowPrice)
    {
        exchangeItem_ = entry;
        (avgPrice_.text, maxPrice_.text) = (Utill.GetNumericString(avgPrice), Utill.GetNumericString(highPrice));
        (minPrice_.text, sellPrice_.text) = (Utill.GetNumericString(lowPrice), Utill.GetNumericString(entry.Price));
        float piecePrice = entry.Price / (float)Math.Max(1, entry.count);
        piecePrice_.text = MarketWidgets.PriceToString(piecePrice);
        ShowVerdict(avgPrice > 0 ? (int)MathF.Round((piecePrice / avgPrice - 1) * 100) : 0);
        transItemInfo.DestroyChildren();
        hero_.ShowPicture(entry.type == eExchangeType.Hero ? IconAtlases.Standing(UnitTable.GetData(entry.itemId).Skin) : null);
        if (entry.type == eExchangeType.Hero)
        {
            var hero = Details<uTooltipPopup_UnitItemInfo>(uTooltipPopup.eTooltipContentsType.UnitItemInfo);
            hero.Init(entry.itemId, entry.level, entry.evolve);
            hero.SetActive_BtnClose(false);
            hero.LeaveOutFace();
            Fit(hero, Alignment.LowerCenter);
            return;
        }
        var thing = Details<uTooltipPopup_EquipItemInfo>(uTooltipPopup.eTooltipContentsType.EquipItemInfo);
        if (entry.type == eExchangeType.EquipItem) thing.Init(Qel.Objects.EquipItem.GetDummyEquipItem(entry), false);
        else thing.ResetForNormalItem(ItemTable.GetData(entry.itemId));
        thing.SetActive_BtnClose(false);
        Fit(thing, Alignment.MiddleCenter);
    }

    private void ShowVerdict(int aboveAverage)
    {
        verdict_.SceneObject.SetActive(aboveAverage != 0);
        verdict_.SetSystemString(aboveAverage > 0 ? DearerText : CheaperText, Math.Abs(aboveAverage));
        verdict_.Color = aboveAverage > 0 ? QelColor.notEnoughTextColor : QelColor.UpDeltaColor;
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
            uPopupCommon.OpenUI(PopupType.Default, MarketWidgets.PaysInEmeralds ? Texts.NoEmeralds : Texts.NoSapphires);
    }

    public void OnClose() => UIManager.CloseUI(this);
    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();

    private T Details<T>(uTooltipPopup.eTooltipContentsType kind) where T : Component =>
        UIManager.CreateUIObject(ContentsLoadInfo.ContentsToPath(kind), transItemInfo)!.GetComponent<T>()!;

    private void Fit(Component panel, Alignment side)
    {
        // The window has a frame already.
        var frame = panel.GetComponentsInChildren<Image>(includeInactive: true).First(static image => image.Sprite?.Name == "panel/popup");
        Looks.Panel(frame.SceneObject, "glass");
        var rect = panel.SceneObject.Rect;
        var (room, size) = (
            transItemInfo.SceneObject.Rect.Size - new Vector2(Rim * 2),
            rect.Size with
            {
                Y = Layouts.PreferredHeight(rect),
            }
        );
        rect.Hold(side, 0, side == Alignment.LowerCenter ? Rim : 0, size.X, size.Y);
        panel.Transform.LocalScale = new(MathF.Min(1, MathF.Min(room.X / size.X, room.Y / size.Y)));
    }
}
