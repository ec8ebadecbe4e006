using Host;
using Qel.Helpers;
using Qel.Shared;

public partial class uGacha_RedDia_Consume : IDialogSample
{
    private static TreasureTable Summon => TreasureTable.table_.Values.First(
        static row => row.eTreasureType == TreasureType.Hero && row.CostType == ItemCode.Dia && row.Cards() > 1
    );

    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uGacha_RedDia_Consume>(PopupType.ContentsTitleConfirm, ContentHelper.GetGachaTitle(Summon), shown);

    void ISample.Fill()
    {
        Init(ItemCode.Dia, Summon.NeedCost, SummonPayment.QuestionOf(Summon.eTreasureType), Summon.Cards());
        ShowSummon(Summon);
    }
}
