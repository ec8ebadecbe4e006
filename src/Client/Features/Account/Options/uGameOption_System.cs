/*
 * Shows the player's code, the version and buttons for the account, the program and help. Init
 * decides which buttons are seen, from SystemActions.Offered, the account and the edition. The
 * handlers act at once, so SetGameOption has nothing to write. The guest transfer is the longest
 * path: a question, a request to Account, and then either a popup with the result or a note that
 * it failed.
 */
using System.Collections;
using DesignConfig;
using Host;
using Qel;
using Qel.Logics;
using static Kit;

/// <summary>The account, the program and help. Nothing here waits to be applied.</summary>
[Template("uis/kor/common/gameoption_system")]
public partial class uGameOption_System : uGameOptionMenu, ILook
{
    /// <summary>
    /// Numbers of texts: the title and the wording of the question, and the title of the popup that
    /// follows it.
    /// </summary>
    private const int QuestionTitle = 9290, TransferText = 9313, TransferTitle = 4653;
    private const float SignSize = 42;

    [Ui] private QelText uniqueIdText_;
    [Ui] private QelText versionText_;
    [Ui] private SceneObject couponBtn_, logOutBtn_, dropOutBtn_, accountTransferBtn_, selectServerBtn_, mailBtn_, codeBtn_;
    [Ui] private Button guestTransfer_;

    public override void Init(GameOption gameOption)
    {
        base.Init(gameOption);
        // Set first, because the next line reads the text back; an empty code hides the button
        // that copies it.
        uniqueIdText_.text = Account.instance.QzaCode;
        codeBtn_.SetActive(uniqueIdText_.text.Length > 0);
        var offered = SystemActions.Offered;
        couponBtn_.SetActive(offered.Coupon);
        logOutBtn_.SetActive(offered.LogOut);
        dropOutBtn_.SetActive(offered.DropOut);
        selectServerBtn_.SetActive(offered.SelectServer);
        // The transfer is for guests, so other players do not see its button.
        accountTransferBtn_.SetActive(Account.instance.IsGuest);
        // An edition without a support address shows no mail button.
        mailBtn_.SetActive(EditionConfig.Config.supportMail.Length > 0);
        versionText_.text = SystemActions.Version;
    }

    public override bool SetGameOption() => false;

    public void OnLanguage() => SystemActions.Language();
    public void OnLogOut() => SystemActions.LogOut();
    public void OnCoupon() => SystemActions.Coupon();
    /// <summary>
    /// ProductRestore only gives the steps; StartTask runs them.
    /// </summary>
    public void OnRestore() => StartTask(SystemActions.ProductRestore());
    public void OnGuidePopup() => SystemActions.Guide();
    public void OnGameInfo() => Vrekmoor.Instance.ShowCustomerServiceCenter();
    public void OnFrameRate() => SystemActions.ShowFrames();
    public void OnSelectServer() => SystemActions.SelectServer();
    public void OpenEmail() => Browser.Open(SupportMail.Address);
    public void OnClipBoardCopy() => SystemActions.CopyCode();
    public void OnWithdrawAccount() => SystemActions.Withdraw();

    public void OnLine() => Account.instance.ShowAccountMenu();

    /// <summary>A guest gets a code with which his account moves to another device.</summary>
    public void OnGuestTransfer()
    {
        StartTask(CoDelaySelectTransfer());
        // The request is sent only after the player agrees. Success opens the popup with id and
        // pw; failure is logged and shown as a note.
        Dialog.Ask(TransferText, () =>
        {
            guestTransfer_.Interactable = false;
            Account.instance.GetTransferAccount(
                static (id, pw) =>
                    uPopupCommon.OpenUI<uAccountTransferContents>(
                        PopupType.ContentsTitleVerify,
                        TransferTitle,
                        contents => contents.Init(id, pw)
                    ),
                static () =>
                {
                    QelDebug.LogError("Get Transfer action Fault");
                    Dialog.Note(LoginTexts.NoAnswer.zorLoginString());
                });
        }, title: QuestionTitle);
    }

    private IEnumerator CoDelaySelectTransfer()
    {
        yield return Util.WaitForSeconds(GlobalDataConfig.Config.townHeroChangeDelayTime);
        guestTransfer_.Interactable = true;
    }

    /// <summary>
    /// As hands out the controls that Init switches; the buttons without it stay visible. The
    /// transfer button is taken twice, as a SceneObject to hide and as a Button whose Interactable
    /// can be set.
    /// </summary>
    Box ILook.Look() => Column(
        Tiles(
                262,
                64,
                Offer(Picture("book", SignSize), OnLanguage),
                Offer(Picture("ticket", SignSize), OnCoupon).As(out couponBtn_),
                Offer(Picture("gift", SignSize), OnRestore),
                Offer(Picture("question", SignSize), OnGuidePopup),
                Offer(Picture("bell", SignSize), OnGameInfo),
                Offer(Picture("mail", SignSize), OpenEmail).As(out mailBtn_),
                Offer(Picture("hourglass", SignSize), OnFrameRate),
                Offer(Picture("compass", SignSize), OnSelectServer).As(out selectServerBtn_),
                Offer(Picture("scroll", SignSize), OnClipBoardCopy).As(out codeBtn_),
                Offer(Picture("key", SignSize), OnGuestTransfer).As(out accountTransferBtn_).As(out guestTransfer_),
                Offer(Picture("door", SignSize), OnLogOut).As(out logOutBtn_),
                Button(OnWithdrawAccount).WithIcon("bomb").Danger().As(out dropOutBtn_)
            )
            .Grow(),
        Row(Note(out versionText_), Space(), Note(out uniqueIdText_)));
}
