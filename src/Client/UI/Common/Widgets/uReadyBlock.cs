using System.Numerics;
using Host;
using Qel.Logics;
using Qel.Objects;
using QelNotify.Lobby;
using static Kit;

/// <summary>Covers the screen while an answer or other players are awaited.</summary>
[Template("uis/kor/lobby/readyblock"), Window(eUIType.lobby_ReadyBlock)]
public partial class uReadyBlock : UIBase, ILook
{
    /// <summary>Degrees in a second.</summary>
    public const float RotationFactor = -540;

    private const int OthersText = 60130003, NotReadyText = 60130004, CountText = 60198200;
    private const float SpinnerSize = 76;

    [Ui] private UIRect rectTrans_;
    [Ui] private SceneObject others_, notReady_, alone_;
    [Ui] private QelText words_;
    [Ui] private List<ReadyMember> members_;
    private Action? takeBack;

    public uReadyBlock() => layer_ = eUILayer.layer_popup;

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<BattleEntry>(OnBattleEntry);
        takeBack = null;
        ShowParty(false);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    /// <param name="notReady">Takes the player back to his preparations; nothing where he can't go back.</param>
    public void WaitForOthers(Action? notReady)
    {
        takeBack = notReady;
        notReady_.SetActive(notReady is not null);
        ShowMembers(Qel.Logics.Battle.instance.GetMyTeamInfo());
    }

    /// <summary>From now on there is no way back.</summary>
    public void Tell(string words)
    {
        if (!others_.ActiveSelf) WaitForOthers(null);
        takeBack = null;
        notReady_.SetActive(false);
        words_.text = words;
    }

    private void ShowParty(bool isShown)
    {
        others_.SetActive(isShown);
        alone_.SetActive(!isShown);
    }

    private void ShowMembers(List<BattlePlayer> party)
    {
        ShowParty(true);
        for (int i = 0; i < members_.Count; i++)
        {
            members_[i].SceneObject.SetActive(i < party.Count);
            if (i < party.Count) members_[i].Show(party[i]);
        }
        words_.text = string.Format(CountText.zorSystemString(), party.Count(static player => player.IsReady), party.Count);
    }

    private void OnBattleEntry(BattleEntry news)
    {
        if (news.Notify == BattleEntry.eNotify.PartyMemberReady && others_.ActiveSelf)
            ShowMembers(Qel.Logics.Battle.instance.GetMyTeamInfo());
    }

    public void OnNotReady() => takeBack?.Invoke();

    protected override void OnFrame() => rectTrans_.Rotate(new Vector3(0, 0, RotationFactor * Clock.Delta));

    public override eUIBackProcess OnProcessBackButton()
    {
        OnNotReady();
        return eUIBackProcess.done;
    }

    /// <summary>Whoever is ready has tea until all are there.</summary>
    Box ILook.Look() => Layers(
        Popup((PopupSize)640, Title(OthersText), null,
                Row(Several(out members_, Raid.MaxRaidPartyMember)).Gap(24).Center(),
                Heading(out words_).Center(),
                Buttons(Button(OnNotReady, NotReadyText).Neutral().As(out notReady_)))
            .WithPopupScene("meadow_tea/waving:m_bard_wood_404+glad:m_ranger_fire_504+rejoicing:m_mage_light_352")
            .As(out others_),
        Place(Picture("loading").As(out rectTrans_).At(Alignment.MiddleCenter, 0, 0, SpinnerSize, SpinnerSize))
            .Size(SpinnerSize)
            .As(out alone_));
}
