/*
 * Fills the dialog with an example through the same MakeDefaultPopupdata and ShowPopup as a real
 * question: one with a price for common_CommonPopup, or else the question before logging out.
 */
using Host;

public partial class uPopupCommon : ISample
{
    private const int SampleQuestion = 4122, SamplePrice = 1250;

    void ISample.Fill()
    {
        bool hasPrice = UIType == eUIType.common_CommonPopup;
        // Never null here, since neither of the two kinds is Simple.
        var data = MakeDefaultPopupdata<Component>(hasPrice ? PopupType.CostTitleConfirm : PopupType.TitleConfirmMulti, "", "")!;
        data.title_ = (hasPrice ? Texts.ChangeEmblem : Texts.Notice).zorSystemString();
        if (!hasPrice) data.confirm_ = Texts.LogOut.zorSystemString();
        int question = hasPrice ? SampleQuestion : Texts.LogOutQuestion;
        (data.desc_, data.sign_) = (question.zorSystemString(), DialogSigns.Of(question));
        (data.resourceType_, data.cost_) = (eResrouceType.Dia, SamplePrice);
        ShowPopup(data);
    }
}
