using Host;
using Qel.Logics;
using Qel.Scene;
using static Kit;

/// <summary>Lets the player choose who vouches for his account: for a login at the title, to link the account elsewhere.</summary>
[Template("UI/kor/start/LoginSelect"), Window(eUIType.account_link)]
public partial class uPopupAccountLink : UIBase, ILook
{
    internal const int TransferTitle = 4650, GuestText = 3018, GuestYes = 3021, GuestNo = 3020;

    private const float SignSize = 44;

    [Ui] private SceneObject btnAppleId, btnGuest, btnAccountLink;

    private Action<LoginResultType>? done, fault;

    public static bool isGuestUser => SceneManager.instance is { current: eScene.login };

    public void Init(Action<LoginResultType>? done, Action<LoginResultType>? fault)
    {
        (this.done, this.fault) = (done, fault);
        btnAppleId.SetActive(false);
    }

    public void InitWithGuest(Action<LoginResultType>? done, Action<LoginResultType>? fault) => Init(done, fault, withGuest: true);

    private void Init(Action<LoginResultType>? done, Action<LoginResultType>? fault, bool withGuest)
    {
        Init(done, fault);
        btnGuest.SetActive(withGuest);
        btnAccountLink.SetActive(withGuest);
    }

    public void AuthSuccess()
    {
        done?.Invoke(LoginResultType.Success);
        UIManager.CloseUI(this);
    }

    public void OnAccountMappingGoogle() => Choose(AuthIdentityProvider.Google);
    public void OnAccountMappingFacebook() => Choose(AuthIdentityProvider.Facebook);
    public void OnAccountMappingTwitter() => Choose(AuthIdentityProvider.Twitter);
    public void OnAccountMappingLine() => Choose(AuthIdentityProvider.Line);
    public void OnAccountMappingGameCenter() => Choose(AuthIdentityProvider.Gamecenter);
    public void OnAccountMappingApplID() => Choose(AuthIdentityProvider.Apple);

    public void OnAccountMappingGuest()
    {
        if (isGuestUser) Choose(AuthIdentityProvider.Guest);
        else UIManager.CloseUI(this);
    }

    /// <summary>Takes over the account of another device.</summary>
    public void OnGuestChange()
    {
        uAccountTransferContents? contents = null;
        uPopupCommon.OpenUI<uAccountTransferContents>(PopupType.ContentsTitleConfirm, TransferTitle.zorLoginString(), shown =>
        {
            contents = shown;
            shown.Init();
        }, confirmed =>
        {
            if (confirmed && contents != null) contents.OnClickTransferAccount();
        });
    }

    public void OnClose()
    {
        if (User.instance.AccountID.Length > 0)
        {
            UIManager.CloseUI(this);
            return;
        }
        Dialog.Ask(
            GuestText.zorLoginString(),
            OnAccountMappingGuest,
            title: LoginTexts.Notice.zorLoginString(),
            confirm: GuestYes.zorLoginString(),
            cancel: GuestNo.zorLoginString()
        );
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    private void Choose(AuthIdentityProvider provider)
    {
        QelDebug.Log($"[[uPopupAccountLink]] {provider}");
        UIBlocking.On(true);
        Action success = () => OnAnswered(provider, succeeded: true), failure = () => OnAnswered(provider, succeeded: false);
        if (isGuestUser) Account.instance.LoginAccount(provider, success, failure);
        else Account.instance.MappingAccount(provider, success, failure);
    }

    private void OnAnswered(AuthIdentityProvider provider, bool succeeded)
    {
        UIBlocking.Off();
        if (succeeded)
        {
            QelDebug.Log($"[[uPopupAccountLink]] {provider} success");
            AuthSuccess();
        }
        else QelDebug.LogError($"{provider} ID mapping fault");
    }

    public uPopupAccountLink() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup((PopupSize)800, Title("title"), OnClose,
        Row(
            StepsOut("meadow_harbour", "m_mage_fire_305", 210, 276, 404),
            Column(
                Tiles(
                    246,
                    60,
                    Offer(Picture("device", SignSize), OnAccountMappingApplID).As(out btnAppleId),
                    Offer(Picture("letter-g", SignSize), OnAccountMappingGoogle),
                    Offer(Picture("letter-f", SignSize), OnAccountMappingFacebook),
                    Offer(Picture("bird", SignSize), OnAccountMappingTwitter),
                    Offer(Picture("talk", SignSize), OnAccountMappingLine),
                    Offer(Picture("gamepad", SignSize), OnAccountMappingGameCenter),
                    Offer(Picture("passkey", SignSize), OnGuestChange).As(out btnAccountLink)
                ),
                Row(Button(OnAccountMappingGuest).WithIcon("play").Main().Large().Width(502).Height(64)).Center().As(out btnGuest)
            ).Center().Grow()
        ).Loose()).AtTitle(this);
}
