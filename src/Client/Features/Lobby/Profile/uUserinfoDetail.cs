using System.Collections;
using Host;
using QelMessenger;
using QelNotify;
using User = Qel.Logics.User;

/// <summary>The player's own account in short, with the way to another name.</summary>
[Template("uis/kor/lobby/user_info_detail"), Window(eUIType.lobby_UserInfoDetail)]
public partial class uUserinfoDetail : UIBase
{
    private const int NeedsQuill = 60140000;

    [Ui] private Image userImage_, home_;
    [Ui] private UIProgressbar expGauge_;
    [Ui] private QelText userNick_, userLevel_, userExp_, needExp_, percentExp_, userCode_;
    [Set] private QelText? guildRank_, rankDesc_;
    [Set] private SceneObject? googleBtn_, gameCenterBtn_;
    [Set] private uGrid? accountBtnGrid_;

    public override IEnumerator OnCreateUI(object? param)
    {
        UserInfo_Change.Regist(OnUserInfo_Change);
        yield return null;
    }

    public override void OnDestroyUI()
    {
        UserInfo_Change.UnRegist(OnUserInfo_Change);
        base.OnDestroyUI();
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Init();
    }

    public void Init()
    {
        var me = User.instance;
        (userNick_.text, userCode_.text, userLevel_.text) = (me.Nickname.AsPlain(), uUserInfo.AccountNumber, me.Level.ToString());
        var row = UserLevelTable.GetData((short)me.Level);
        long inLevel = me.Exp - (row.AccumExp - row.NeedExp);
        // Nothing is needed on the last level.
        double share = row.NeedExp > 0 ? (double)inLevel / row.NeedExp : 1;
        (userExp_.text, needExp_.text) = (Utill.GetNumericString(inLevel), $"/{Utill.GetNumericString(row.NeedExp)}");
        expGauge_.Value = (float)share;
        percentExp_.text = $"({string.Format(Texts.Percent.zorSystemString(), Math.Round(share * 100))})";
        ShowPortrait();
        if (googleBtn_ != null) googleBtn_.SetActive(false);
        if (gameCenterBtn_ != null) gameCenterBtn_.SetActive(false);
        if (accountBtnGrid_ != null) accountBtnGrid_.repositionNow = true;
    }

    private void ShowPortrait() => HeroAtHome.Show(User.instance.UserImage, userImage_, home_, PictureKinds.TallLandmark);

    private void OnUserInfo_Change(IMessenger message)
    {
        userNick_.text = User.instance.Nickname.AsPlain();
        ShowPortrait();
    }

    public void ChangeNickOpen()
    {
        if (NameQuill.IsOwned) NameQuill.AskForName();
        else Dialog.Ask(NeedsQuill, ToQuills);
    }

    private void ToQuills()
    {
        OnClose();
        if (ItemWays.Of(NameQuill.Row) is [var place, ..]) ItemWays.Go(place, NameQuill.Row);
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }
}
