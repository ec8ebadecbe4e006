using System.Collections;
using DesignConfig;
using Host;
using Qel;
using Qel.Logics;

/// <summary>The account, the program and help. Nothing here waits to be applied.</summary>
[Template("uis/kor/common/gameoption_system", Frame.Panel, Width = OptionRows.Width, Height = OptionRows.Height)]
public partial class uGameOption_System : uGameOptionMenu, IDesigned
{
    private const int TransferText = 9313, TransferNotice = 9290, TransferTitle = 4653, TransferFailed = 2048;

    [Ui] private QelText uniqueIdText_;
    [Ui] private QelText versionText_;
    [Set] private SceneObject couponBtn_ = null!, logOutBtn_ = null!, dropOutBtn_ = null!, accountTransferBtn_ = null!, selectServerBtn_ = null!, mailBtn_ = null!, codeBtn_ = null!;
    [Set] private Button guestTransfer_ = null!;

    public override void Init(GameOption gameOption)
    {
        base.Init(gameOption);
        uniqueIdText_.text = Account.instance.QzaCode;
        codeBtn_.SetActive(uniqueIdText_.text.Length > 0);
        var offered = SystemActions.Offered;
        couponBtn_.SetActive(offered.Coupon);
        logOutBtn_.SetActive(offered.LogOut);
        dropOutBtn_.SetActive(offered.DropOut);
        selectServerBtn_.SetActive(offered.SelectServer);
        accountTransferBtn_.SetActive(Account.instance.IsGuest);
        mailBtn_.SetActive(EditionConfig.Config.supportMail.Length > 0);
        versionText_.text = SystemActions.Version;
    }

    public override bool SetGameOption() => false;

    [Click] public void OnLanguage() => SystemActions.Language();
    [Click] public void OnLogOut() => SystemActions.LogOut();
    [Click] public void OnCoupon() => SystemActions.Coupon();
    [Click] public void OnRestore() => StartTask(SystemActions.ProductRestore());
    [Click] public void OnGuidePopup() => SystemActions.Guide();
    [Click] public void OnGameInfo() => Vrekmoor.Instance.ShowCustomerServiceCenter();
    [Click] public void OnFrameRate() => SystemActions.ShowFrames();
    [Click] public void OnSelectServer() => SystemActions.SelectServer();
    [Click] public void OpenEmail() => Browser.Open(SupportMail.Address);
    [Click] public void OnClipBoardCopy() => SystemActions.CopyCode();
    [Click] public void OnWithdrawAccount() => SystemActions.Withdraw();

    // This edition has neither of them.
    public void OnCommunity() => Community.instance.OnCommunityButton();
    public void OnLine() => Account.instance.ShowAccountMenu();
    public void OnPolicy() { }
    public void CopyNetID() { }

    /// <summary>A guest gets a code with which his account moves to another device.</summary>
    [Click]
    public void OnGuestTransfer()
    {
        StartTask(CoDelaySelectTransfer());
        uPopupCommon.OpenUI(PopupType.TitleConfirm, TransferText.zorSystemString(), TransferNotice.zorSystemString(), confirmed =>
        {
            if (!confirmed) return;
            guestTransfer_.Interactable = false;
            Account.instance.GetTransferAccount(
                static (id, pw) => uPopupCommon.OpenUI<uAccountTransferContents>(PopupType.ContentsTitleVerify, TransferTitle, contents => contents.Init(id, pw), null),
                static () =>
                {
                    QelDebug.LogError("Get Transfer action Fault");
                    uPopupSimple.ShowSimplePopup(TransferFailed.zorLoginString());
                });
        });
    }

    private IEnumerator CoDelaySelectTransfer()
    {
        yield return Util.WaitForSeconds(GlobalDataConfig.Config.townHeroChangeDelayTime);
        guestTransfer_.Interactable = true;
    }

    void IDesigned.Design()
    {
        var rows = new SceneObject("buttons", SceneObject, ui: true);
        rows.Fill(SceneObject, 0, 0, 0, 60);
        var grid = rows.AddComponent<GridLayout>();
        (grid.CellSize, grid.Spacing) = (new(300, 64), new(10));
        SceneObject Place(string operation, string icon, ButtonTone tone = ButtonTone.Neutral)
        {
            var button = Looks.ButtonOf(SceneObject, operation);
            button.Transform.SetParent(rows.Transform, keepWorldPlace: false);
            Theme.Dress(button, tone);
            Looks.Icon(button.SceneObject, "icon", Theme.Icon(icon)).Put(button.SceneObject, Alignment.MiddleLeft, 14, 2, 38, 38);
            button.Transform.Find("text")!.SceneObject.Fill(button.SceneObject, 58, 4, 12, 8);
            return button.SceneObject;
        }
        Place(nameof(OnLanguage), "book", ButtonTone.Second);
        couponBtn_ = Place(nameof(OnCoupon), "ticket");
        Place(nameof(OnRestore), "gift");
        Place(nameof(OnGuidePopup), "question");
        Place(nameof(OnGameInfo), "bell");
        mailBtn_ = Place(nameof(OpenEmail), "mail");
        Place(nameof(OnFrameRate), "hourglass");
        selectServerBtn_ = Place(nameof(OnSelectServer), "compass");
        codeBtn_ = Place(nameof(OnClipBoardCopy), "scroll");
        accountTransferBtn_ = Place(nameof(OnGuestTransfer), "key");
        guestTransfer_ = accountTransferBtn_.GetComponent<Button>()!;
        logOutBtn_ = Place(nameof(OnLogOut), "gate");
        dropOutBtn_ = Place(nameof(OnWithdrawAccount), "bomb", ButtonTone.Danger);
        versionText_.Put(SceneObject, Alignment.LowerLeft, 6, 8, 440, 28);
        uniqueIdText_.Put(SceneObject, Alignment.LowerRight, -6, 8, 440, 28);
        Looks.Write(versionText_, TextRole.Note, 16, Alignment.MiddleLeft);
        Looks.Write(uniqueIdText_, TextRole.Note, 16, Alignment.MiddleRight);
    }
}
