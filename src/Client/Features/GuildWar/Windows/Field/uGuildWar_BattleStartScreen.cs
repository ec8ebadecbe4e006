using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>For a moment, the two guilds that have been matched.</summary>
[Template("uis/kor/lobby/lobby_guidlwarbattlestart")]
public partial class uGuildWar_BattleStartScreen : UIBase, ILook
{
    private const float Length = 3;

    [Ui] private List<uGuildWar_BattleStartScraeenInfos> infos_;
    [Ui] private SceneObject matchFX_;

    public uGuildWar_BattleStartScreen() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var guilds = Several(out infos_, 2);
        var clash = Column(Picture("sword", 110), Title("versus")).Center().As(out matchFX_).As(out PopIn entrance).Hidden();
        (entrance.from, entrance.time) = (3, 0.5f);
        return Popup(
            PopupSize.Wide,
            Title("title"),
            null,
            Row(guilds[0].Grow(), Row(clash).Center().Width(180), guilds[1].Grow()).Height(340)
        );
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Init();
    }

    public void Init()
    {
        if (!GuildWar.IsWarTime || !GuildWar.IsMatched)
        {
            DoActivate(false);
            return;
        }
        infos_[0].Init(true);
        infos_[1].Init(false);
        StartTask(StartAnim(Length));
    }

    public void OnClose() => UIManager.CloseUI(this);

    private IEnumerator StartAnim(float length)
    {
        matchFX_.SetActive(false);
        QelUISoundPlayer.PlaySound(eUISound.GuildWar_Matching_Success, false);
        yield return null;
        matchFX_.SetActive(true);
        yield return new WaitSeconds(length);
        var field = UIManager.GetUI(eUIType.lobby_guildWarBattleField);
        if (field != null && field.IsOpen) OnClose();
        else if (Qel.Scene.SceneManager.instance != null)
        {
            Dungeon.instance.InitDungeonType();
            WarWindows.Go(eMainViewType.LobbyCompetitionView);
        }
    }
}

public class uGuildWar_BattleStartScraeenInfos : QelUIScenelet, ILook
{
    [Ui] private QelText name_, lv_, rank_, score_;
    [Ui] private Transform emblemTrans_;
    private uGuildEmblem? emblem_;

    Box ILook.Look() =>
        Plate(
            Row(Card(out emblemTrans_, 170)).Center(),
            Title(out name_),
            Row(Label(out lv_), Value(out rank_)).Loose().Center(),
            Row(Picture("cup", 26), Value(out score_)).Tight().Center()
        );

    public void Init(bool isAlly)
    {
        var guild = isAlly ? Guild.instance.MyGuildRecord ?? new() : GuildWar.OpponentGuildInfo;
        (name_.text, lv_.text, score_.text) = (guild.Name.AsPlain(), DuelTexts.Level(guild.Level), "0");
        rank_.text = WarTexts.Rank(isAlly ? GuildWar.instance.MyGuildRank : GuildWar.OpponentGuildRank);
        uGuildEmblem.Show(ref emblem_, emblemTrans_, guild.Image);
    }
}
