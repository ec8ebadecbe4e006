using Host;
using Qel;
using Qel.Logics;
using Qel.Shared;

// What the player does with a profile.
public partial class uUserInfo
{
    internal const int BlockedText = 20000325, BlockText = 20000326, HasBlocked = 20000324, Copied = 4919, Names = 913;

    /// <summary>Accounts of the publisher have no number of their own, but every player has one.</summary>
    internal static string AccountNumber =>
        Qel.Logics.User.instance.AccountID is { Length: > 0 } account ? account : Qel.Logics.User.MyId.ToString();

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    /// <summary>The player has finished writing his greeting.</summary>
    public void OnEndTyping()
    {
        string text = TextGreetings.Value;
        if (!isMyInfo_ || text == greetingsSave_) return;
        if (SlangManager.ChatSlang?.IsNotSlang(text) == false)
        {
            Dialog.Note(Texts.KinderWords);
            TextGreetings.SetSilently(greetingsSave_);
            return;
        }
        string before = greetingsSave_;
        greetingsSave_ = text;
        ClientCoroutine.Start(ProtocolLobby.RequestChangeGreetings, text, TakeBack);

        void TakeBack()
        {
            // The player may have written another since, or closed the page.
            if (this == null || greetingsSave_ != text) return;
            greetingsSave_ = before;
            TextGreetings.SetSilently(before);
        }
    }

    public void OnRename()
    {
        OnClose();
        UIManager.OpenUI(eUIType.lobby_UserInfoDetail);
    }

    public void OnCopyToClipboard()
    {
        Clipboard.Copy(AccountNumber);
        Dialog.Note(Copied);
    }

    public void OnGoToFriendly()
    {
        if (uUserBaseInfo.IsGathering && Battle.instance.Players.Count > 1) Dialog.Note(Texts.PartyIsGathered);
        else if (Shown() is { } profile)
            Friendly.instance.RequestAsyncFriendlyPvPInfo(profile.Id, static () => UIManager.OpenUI(eUIType.lobby_FriendlyEnterPopup));
    }

    public void OnNicknameHistory()
    {
        if (Shown() is not { } profile) return;
        uPopupCommon.OpenUI<uNicknameHistoryList>(
            PopupType.ContentsTitleVerify,
            Names,
            contents: list => list.Init(profile.Id)
        );
    }

    private UserProfile? Shown()
    {
        if (UserProfile is null) QelDebug.LogError("UserProfile is null");
        return UserProfile;
    }

    private void ShowBlock(UserProfile profile)
    {
        blockToggle_.SceneObject.SetActive(!isMyInfo_);
        if (isMyInfo_) return;
        bool isBlocked = Chat.IsBlocked(profile.Id);
        blockToggle_.SetSilently(isBlocked);
        blocktext_.SetSystemString(isBlocked ? BlockedText : BlockText);
    }

    public void OnToggleBlock(bool isBlock)
    {
        if (UserProfile is not { } profile) return;
        Chat.Block(profile.Id, isBlock);
        if (isBlock) Dialog.Note(string.Format(HasBlocked.zorSystemString(), profile.Nickname.AsPlain()));
        blocktext_.SetSystemString(isBlock ? BlockedText : BlockText);
    }
}
