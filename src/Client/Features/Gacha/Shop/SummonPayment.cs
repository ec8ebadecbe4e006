/*
 * Decides whether a summon can be paid for and which dialog follows. Ask checks CanPay first: if
 * it fails, TellLack explains what is missing and may lead to the cash shop; otherwise the
 * currency picks a popup, and the caller's action runs on a yes. Nothing is bought here, as the
 * purchase request belongs to that action.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;

/// <summary>The question before a paid summon, and what the player hears when he can't pay.</summary>
public static class SummonPayment
{
    public const int HeroesQuestion = 1050033, TimesQuestion = 1050202;
    internal const int LackTitle = 1050029, ToShop = 60200003;
    private const int NoEquipToken = 1300469, NoHeroToken = 1300475, NoAccessoryToken = 1300480, NoMythicToken = 2526;

    /// <summary>
    /// A cost that is no currency is counted as an item. An item the player has no entry for gives
    /// null, and null &gt;= NeedCost is false, so it counts as not payable.
    /// </summary>
    public static bool CanPay(TreasureTable row) => ItemHelper.GetResourceType(row.CostType) is var currency and not eResrouceType.None
        ? Utill.CheckHaveAtResourceForGacha(currency, row.NeedCost)
        : Qel.Logics.Item.instance.GetItem(row.CostType)?.Count >= row.NeedCost;

    /// <summary>
    /// Only a hero kind that is its own base kind gets HeroesQuestion; its variants and equipment
    /// get TimesQuestion.
    /// </summary>
    public static int QuestionOf(TreasureType kind) => kind.GivesHeroes() && kind == kind.BaseKind() ? HeroesQuestion : TimesQuestion;

    /// <param name="plainQuestion">For prices that are no diamonds; by default one that names the price.</param>
    public static void Ask(TreasureTable row, Action confirmed, string? plainQuestion = null)
    {
        if (!CanPay(row))
        {
            TellLack(row);
            return;
        }
        var (currency, title, question) = (
            ItemHelper.GetResourceType(row.CostType),
            ContentHelper.GetGachaTitle(row),
            QuestionOf(row.eTreasureType)
        );
        // CanPay has passed although BlueDia alone is too little, say 120 of 300, so this popup
        // shows the split with GreenDia.
        if (currency == eResrouceType.BlueDia && Qel.Logics.User.instance.BlueDia < row.NeedCost)
            uPopupCommon.OpenUI<uGacha_BlueDia_Consume>(
                PopupType.ContentsTitleConfirm,
                title,
                contents => contents.Init(row.NeedCost, row.Cards(), row.eTreasureType),
                Answered
            );
        else if (currency is eResrouceType.Dia or eResrouceType.GreenDia or eResrouceType.BlueDia)
            uPopupCommon.OpenUI<uGacha_RedDia_Consume>(
                PopupType.ContentsTitleConfirm,
                title,
                contents =>
                {
                    // A price in GreenDia is shown as BlueDia too; only Dia keeps its own item.
                    contents.Init(currency == eResrouceType.Dia ? ItemCode.Dia : ItemCode.BlueDia, row.NeedCost, question, row.Cards());
                    contents.ShowSummon(row);
                },
                Answered
            );
        else
            Dialog.Ask(plainQuestion ?? string.Format(question.zorSystemString(), row.NeedCost), confirmed, title: title);

        // The popups report either answer, while confirmed takes none, so a no ends here.
        void Answered(bool yes)
        {
            if (yes) confirmed();
        }
    }

    private static void TellLack(TreasureTable row)
    {
        // Ticket kinds get a short note that names no shop; the last arm serves every ticket kind
        // not listed.
        if (row.eTreasureType.IsByTicket())
        {
            Dialog.Note(row.eTreasureType switch
            {
                TreasureType.LegendEquip => NoEquipToken,
                TreasureType.LegendHero => NoHeroToken,
                TreasureType.LegendAccessories => NoAccessoryToken,
                _ => NoMythicToken,
            });
            return;
        }
        // Everything but Dia gets the button and the handler that lead to the shop; for Dia the
        // popup only informs.
        bool isSold = ItemHelper.GetResourceType(row.CostType) != eResrouceType.Dia;
        uPopupCommon.OpenUI<uGacha_Goods_Purchase>(isSold ? PopupType.ContentsTitleConfirm : PopupType.ContentsTitle, LackTitle,
            contents => contents.Init(row.CostType, row.NeedCost),
            isSold ? ToCashShop : null, confirm: isSold ? ToShop : default(DialogText));
    }

    private static void ToCashShop(bool yes)
    {
        if (!yes) return;
        // Only NotOpen blocks the way; any other state opens the shop.
        if (ContentHelper.CheckContentState(TownContents.CashShop) != eContentState.NotOpen) ContentHelper.OnCashShop();
        else Dialog.Tell(Texts.BeingRepaired, title: Texts.ClosedForNow);
    }
}
