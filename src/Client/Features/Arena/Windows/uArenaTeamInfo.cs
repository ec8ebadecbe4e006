using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The three decks of the player, or of somebody else.</summary>
public class uArenaTeamInfo : QelScenelet, ILook
{
    [Ui] private List<ArenaDeckRow> partySlots;

    public ArenaTeam? ArenaTeam { get; private set; }

    Box ILook.Look() => Rows();

    public void Init(ArenaTeam team)
    {
        ArenaTeam = team;
        Fill((row, deck) => row.SetParty(team.GetParty((byte)deck)!));
    }

    public void Init(GrandArenaRankingInfo? other)
    {
        ArenaTeam = null;
        Fill((row, deck) => row.SetParty(other?.PartyList?.ElementAtOrDefault(deck), other?.HiddenHeroes, other?.HiddenHeroesPaid));
    }

    protected Box Rows() => Column(Several(out partySlots, GroupParty.DeckCount));

    protected override void OnEnabled() => Listen<ArenaEvent>(OnArenaEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void Fill(Action<ArenaDeckRow, int> show)
    {
        foreach (var (deck, row) in partySlots.Index())
        {
            row.SetName(deck);
            show(row, deck);
        }
    }

    private void OnArenaEvent(ArenaEvent message)
    {
        if (message.eventType == ArenaEvent.EventType.Refresh && ArenaTeam is not null) Init(ArenaTeam);
    }
}

/// <summary>The player's decks, which lead to their editor.</summary>
public class uArenaTeamAdmin : uArenaTeamInfo
{
    private const int TooFewHeroesText = 1300449;

    public void OnPartyFormation()
    {
        if (!Arena.instance.CheckContentEnable(true, true, true)) return;
        if (Arena.instance.IsEnableFormingTeam()) ContentHelper.OnPartyFormation();
        else Dialog.Note(TooFewHeroesText);
    }
}

/// <summary>The decks of another player.</summary>
[Template("uis/kor/lobby/lobby_grandarena_userinfo"), Window(eUIType.lobby_Grandarena_UserInfo)]
public partial class uArenaTeamDetail_Popup : ClosingWindow, ILook
{
    private const int TitleText = 1300385;

    [Ui] private QelText title_, level_, rank_, score_;
    [Ui] private Image owner_, home_;
    [Ui] private uArenaTeamInfo arenaTeamAdmin_;

    public uArenaTeamDetail_Popup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(
        (PopupSize)940,
        Title(out title_),
        OnClose,
        Row(
            Column(
                    HeroAtHome.Look(out owner_, out home_, 200, 206),
                    Column(
                            Row(Note(out level_).Tint(Theme.Cream), Value(out rank_).Tint(Theme.Gold)).Center(),
                            Row(Picture("cup", 24), Value(out score_)).Tight().Center()
                        )
                        .Tight()
                        .On("tooltip")
                        .Pad(10, 8)
                )
                .Width(200),
            Widget(out arenaTeamAdmin_).Grow()).Center().Gap(16)
    );

    public override System.Collections.IEnumerator OnOpenUI(object? param)
    {
        var other = param as GrandArenaRankingInfo;
        title_.text = ResultTexts.Format(TitleText, other?.NickName.AsPlain() ?? "");
        if (other is not null) HeroAtHome.Show(other.Image, owner_, home_, PictureKinds.TallLandmark);
        level_.text = DuelTexts.Level(other?.Level ?? 0);
        rank_.text = ResultTexts.Rank(other?.Ranking ?? 0);
        score_.text = Utill.GetNumericString(other?.SeasonScore ?? 0);
        arenaTeamAdmin_.Init(other);
        yield break;
    }
}
