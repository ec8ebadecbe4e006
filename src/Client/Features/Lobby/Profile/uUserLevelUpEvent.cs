using System.Collections;
using Host;
using Qel.Flags.Events;
using Qel.Scene;
using Qel.Shared;
using QelNotify;

/// <summary>Celebrates a new level of the account.</summary>
[Template("uis/kor/common/account_levelup"), Window(eUIType.common_UserLevelUpEvent)]
public partial class uUserLevelUpEvent : UIBase
{
    private const int NothingMore = 3096, MoreEnergy = 3097;
    private const float StayInRepeatedBattles = 2.4f;

    [Ui] private QelText level_;
    [Ui] private Transform fx_Pos_;
    [Ui] private Image hero_;
    [Ui] private QelText prevMaxEnergy_, currentMaxEnergy_, explanation_;
    [Ui] private SceneObject array_, nextEnergy_, energy_;

    private Action? callback_;

    public void Init(int level, Action? callback)
    {
        callback_ = callback;
        int previous = Math.Max(1, level - 1);
        QelDebug.Log($"uUserLevelUpEvent.Init() ({previous} => {level})");
        level_.text = level.ToString();
        var (before, now) = (UserLevelTable.GetData((short)previous).MaxEnergy, UserLevelTable.GetData((short)level).MaxEnergy);
        (prevMaxEnergy_.text, currentMaxEnergy_.text) = (Utill.GetNumericString(before), Utill.GetNumericString(now));
        explanation_.SetSystemString(before == now ? NothingMore : MoreEnergy);
        array_.SetActive(before != now);
        nextEnergy_.SetActive(before != now);
        UserInfo_Change.TempInstance.BroadCast();
        Qel.Flags.Events.UserLevelUp.Instance.Off();
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        var leader = Qel.Logics.Hero.instance.GetHero(Qel.Logics.User.instance.LeaderHeroId);
        hero_.ShowPicture(leader is null ? null : PictureKinds.Presenter.Of("glad", leader.Skin));
        // What is new stands before its own flash.
        BringForward(level_.SceneObject);
        BringForward(energy_);
        bool inBattle = SceneManager.instance is { } scenes && scenes.current == eScene.battle;
        GlintManager.GetGlintOnSortingOrder(
            true,
            inBattle ? GlintManager.eEffectTag.UserLevelUpEffectBattle : GlintManager.eEffectTag.UserLevelUpEffect,
            SortingOrder + 1,
            fx_Pos_,
            out _,
            true
        );
        if (Qel.Flag.IsOn(eFlag.continuousBattle)) StartTask(CoClose(StayInRepeatedBattles));
        QelUISoundPlayer.PlaySound(eUISound.User_LevelUp, false);
    }

    private IEnumerator CoClose(float seconds)
    {
        yield return new WaitSeconds(seconds);
        OnClose();
    }

    public void OnClose()
    {
        var callback = callback_;
        callback_ = null;
        UIManager.CloseUI(this);
        callback?.Invoke();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }
}
