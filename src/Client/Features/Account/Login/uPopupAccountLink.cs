using Host;
using Qel.Logics;
using Qel.Scene;

/// <summary>Lets the player choose who vouches for his account: for a login at the title, to link the account elsewhere.</summary>
[Template("UI/kor/start/LoginSelect", Frame.Popup, Width = 560, Height = 400)]
public class uPopupAccountLink : UIBase, IDesigned, ISample
{
    private const int TransferTitle = 4650, GuestTitle = 1014, GuestText = 3018, GuestYes = 3021, GuestNo = 3020;

    [Ui(Sheet = true)] private SceneObject sheet_;
    [Set] private SceneObject btnAppleId = null!, btnGuest = null!, btnAccountLink = null!;

    private Action<LoginResultType>? done, fault;

    public static bool isGuestUser => SceneManager.instance is { current: eScene.login };

    public void Init(Action<LoginResultType>? done, Action<LoginResultType>? fault)
    {
        (this.done, this.fault) = (done, fault);
        btnAppleId.SetActive(false);
    }

    public void InitWithGuest(Action<LoginResultType>? done, Action<LoginResultType>? fault) => Init(done, fault, withGuest: true);
    public void InitWithoutGuest(Action<LoginResultType>? done, Action<LoginResultType>? fault) => Init(done, fault, withGuest: false);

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

    public void AuthFaulted()
    {
        fault?.Invoke(LoginResultType.UserCancel);
        UIManager.CloseUI(this);
    }

    [Click] public void OnAccountMappingGoogle() => Choose(AuthIdentityProvider.Google);
    [Click] public void OnAccountMappingFacebook() => Choose(AuthIdentityProvider.Facebook);
    [Click] public void OnAccountMappingTwitter() => Choose(AuthIdentityProvider.Twitter);
    [Click] public void OnAccountMappingLine() => Choose(AuthIdentityProvider.Line);
    [Click] public void OnAccountMappingGameCenter() => Choose(AuthIdentityProvider.Gamecenter);
    [Click] public void OnAccountMappingApplID() => Choose(AuthIdentityProvider.Apple);

    [Click]
    public void OnAccountMappingGuest()
    {
        if (isGuestUser) Choose(AuthIdentityProvider.Guest);
        else UIManager.CloseUI(this);
    }

    /// <summary>Takes over the account of another device.</summary>
    [Click]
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

    [Click]
    public void OnClose()
    {
        if (User.instance.AccountID.Length > 0)
        {
            UIManager.CloseUI(this);
            return;
        }
        uPopupCommon.OpenUI(PopupType.TitleConfirmMulti, GuestTitle.zorLoginString(), GuestText.zorLoginString(), GuestYes.zorLoginString(), GuestNo.zorLoginString(),
            asGuest => { if (asGuest) OnAccountMappingGuest(); });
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

    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup;
        Heads.Title(sheet_, GetType());
        Heads.Close(sheet_, Looks.ButtonOf(sheet_, nameof(OnClose)));
        var rows = new SceneObject("rows", sheet_, ui: true);
        rows.Fill(sheet_, 40, 84, 40, 24);
        var grid = rows.AddComponent<GridLayout>();
        (grid.CellSize, grid.Spacing) = (new(232, 58), new(16, 14));
        string[] providers =
        [
            nameof(OnAccountMappingGoogle), nameof(OnAccountMappingFacebook), nameof(OnAccountMappingTwitter), nameof(OnAccountMappingLine), nameof(OnAccountMappingGameCenter),
            nameof(OnAccountMappingApplID), nameof(OnAccountMappingGuest), nameof(OnGuestChange),
        ];
        foreach (string provider in providers)
        {
            var button = Looks.ButtonOf(sheet_, provider);
            button.Transform.SetParent(rows.Transform, keepWorldPlace: false);
            Theme.Dress(button, ButtonTone.Neutral);
        }
        btnAppleId = Looks.ButtonOf(rows, nameof(OnAccountMappingApplID)).SceneObject;
        btnGuest = Looks.ButtonOf(rows, nameof(OnAccountMappingGuest)).SceneObject;
        btnAccountLink = Looks.ButtonOf(rows, nameof(OnGuestChange)).SceneObject;
        Theme.Dress(btnGuest.GetComponent<Button>()!, ButtonTone.Main);
    }

    void ISample.Fill() => InitWithGuest(null, null);
}
