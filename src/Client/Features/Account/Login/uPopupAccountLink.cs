using Host;
using Qel.Logics;
using Qel.Scene;
using static Kit;

/// <summary>Lets the player choose who vouches for his account: for a login at the title, to link the account elsewhere.</summary>
[Template("UI/kor/start/LoginSelect")]
public partial class uPopupAccountLink : UIBase, ILook
{
    internal const int TransferTitle = 4650, GuestText = 3018, GuestYes = 3021, GuestNo = 3020;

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

    Box ILook.Look() => Popup(PopupSize.Medium, Title("title"), OnClose,
        Row(
            Teller("meadow_harbour", "m_mage_fire_305", 190, 274, near: 1.16f),
            Column(
                Tiles(
                    230,
                    60,
                    Way(OnAccountMappingApplID, "device", "6B7080").As(out btnAppleId),
                    Way(OnAccountMappingGoogle, "globe", "C8513F"),
                    Way(OnAccountMappingFacebook, "friends", "3F5FB0"),
                    Way(OnAccountMappingTwitter, "megaphone", "2E93C4"),
                    Way(OnAccountMappingLine, "talk", "3A9A4E"),
                    Way(OnAccountMappingGameCenter, "gamepad", "B0702E"),
                    Way(OnGuestChange, "key", "6A58B8").As(out btnAccountLink)
                ),
                Row(Button(OnAccountMappingGuest).WithIcon("play").Main().Large().Width(468).Height(64)).Center().As(out btnGuest)
            ).Center().Grow()
        ).Loose()).AtTitle(this);

    /// <summary>One of the accounts, with a sign that is large enough to be told from the others.</summary>
    private static Box Way(Action choose, string sign, string colour)
    {
        const float SignSize = 40, Rim = 10;
        var button = Button(choose).Neutral();
        var ground = new Box("colour").On("dyed").As(out Image image);
        (image.Color, image.RaycastTarget) = (Color.Hex(colour), false);
        button.Covered(ground);
        ground.Element.Transform.SetAsFirstSibling();
        button.Element.GetComponent<LayoutGroup>()!.Padding = new(SignSize + 2 * Rim, Rim, 2, 6);
        return button.Over(Picture(sign, SignSize), Alignment.MiddleLeft, inset: Rim);
    }
}
