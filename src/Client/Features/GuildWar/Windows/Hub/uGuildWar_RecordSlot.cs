using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>A line of the records, in the layout of its tab.</summary>
[Template("uis/kor/lobby/guildwar_recordslot")]
public class uGuildWar_RecordSlot : QelUIScenelet, ILook
{
    [Ui] private uGuildWar_RecordSlot_recordType record;
    [Ui] private uGuildWar_RecordSlot_contributionType contribution;
    [Ui] private uGuildWar_RecordSlot_historyType history;
    [Ui] private Image edge_;
    [Ui] private SceneObject ownLight_;

    Box ILook.Look() =>
        Parchment.Line(Widget(out record), Widget(out contribution).Hidden(), Widget(out history).Hidden())
            .Pad(18, 6)
            .Height(88)
            .WithOutcome(out edge_)
            .WithOwnLight(out ownLight_);

    public void Init(object row)
    {
        if (edge_.ShowIf(row is GuildWarSeasonLog)) edge_.ShowOutcome(OutcomeOf((GuildWarSeasonLog)row));
        ownLight_.SetActive(row is GuildWarUserRecord member && member.UserId == Qel.Logics.User.MyId);
        if (record.ShowIf(row is GuildWarSeasonLog { OpponentGuild: not null })) record.Init((GuildWarSeasonLog)row);
        if (history.ShowIf(row is GuildWarUserRecordLog)) history.Init((GuildWarUserRecordLog)row);
        if (contribution.ShowIf(row is GuildWarUserRecord))
            contribution.Init((GuildWarUserRecord)row, WarRules.PlaceOf((GuildWarUserRecord)row, GuildWar.MyContributionRanking));
    }

    /// <summary>Whether the player's guild has won; nothing for a draw.</summary>
    internal static bool? OutcomeOf(GuildWarSeasonLog round) =>
        (GuildWar.WinType)round.RoundWin switch { GuildWar.WinType.win => true, GuildWar.WinType.lose => false, _ => null };
}

public class uGuildWar_RecordSlot_recordType : uFrameBase, ILook
{
    private const int OurScoreText = 11477, TheirScoreText = 11478, UnopposedText = 11491;
    private const float ScoreWidth = 100, ScoreSize = 38;

    [Ui] private QelText time_, name_, ownName_, result_, byDefaultText_, ourScore_, oppScore_;
    [Ui] private SceneObject detailBtn, swords_;
    [Ui] private Transform emblemTransform_, ownEmblem_;
    [Ui] private WaxSeal seal_;
    private uGuildEmblem? emblem_, own_;
    private long guildId;

    Box ILook.Look() =>
        Row(
            Widget(out seal_),
            Column(Heading(out result_), Note(out time_)).Flush().Left().Width(96),
            Card(out ownEmblem_, 70),
            Label(out ownName_).Grow(),
            Heading(out byDefaultText_).Says(UnopposedText).Tint(Parchment.Better).Grow(3),
            Title(out ourScore_).Sized(ScoreSize).Tint(WarLooks.OursOnPaper).Right().Width(ScoreWidth),
            Picture("sword", 30).As(out swords_),
            Title(out oppScore_).Sized(ScoreSize).Tint(Parchment.Worse).Left().Width(ScoreWidth),
            Label(out name_).Right().Grow(),
            Card(out emblemTransform_, 70),
            IconButton("search", OnClickDetail).As(out detailBtn)
        );

    public void Init(GuildWarSeasonLog round)
    {
        var other = round.OpponentGuild!;
        bool met = (guildId = other.GuildId) != 0;
        time_.text = TimeHelper.GetAgoText(round.LastGameTime);
        foreach (var part in (SceneObject[])[detailBtn, swords_, emblemTransform_.SceneObject]) part.SetActive(met);
        foreach (var text in (QelText[])[name_, ourScore_, oppScore_]) text.ShowIf(met);
        byDefaultText_.ShowIf(!met);
        name_.text = met ? $"{ResultTexts.Format(Texts.Level, other.Level)} {other.Name.AsPlain()}" : "";
        bool? won = uGuildWar_RecordSlot.OutcomeOf(round);
        (result_.text, result_.Color) = won switch
        {
            true => (ResultTexts.VictoryText.zorSystemString(), Parchment.Better),
            false => (ResultTexts.DefeatText.zorSystemString(), Parchment.Worse),
            _ => (Texts.Drawn.zorSystemString(), Parchment.Faded),
        };
        // Beside it stands that nobody came.
        if (!met && won == true) result_.text = "";
        result_.ShowIf(result_.text.Length > 0);
        seal_.Show(won, won switch { true => "cup", false => "shield", _ => "flag" });
        if (Guild.instance.MyGuildRecord is { } ours)
        {
            uGuildEmblem.Show(ref own_, ownEmblem_, ours.Image);
            ownName_.text = ours.Name.AsPlain();
        }
        if (!met) return;
        uGuildEmblem.Show(ref emblem_, emblemTransform_, other.Image);
        ourScore_.text = ResultTexts.Format(
            OurScoreText,
            (Guild.instance.MyGuildRecord?.Name ?? "").AsPlain(),
            Utill.GetNumericString(round.GuildScore)
        );
        oppScore_.text = ResultTexts.Format(TheirScoreText, other.Name.AsPlain(), Utill.GetNumericString(other.Score));
    }

    public void OnClickDetail() => WarWindows.ShowGuild(guildId);
}

public class uGuildWar_RecordSlot_contributionType : uFrameBase, ILook
{
    private const int WinsAndLossesText = 11488;

    [Ui] private RankMedals medals_;
    [Ui] private QelText rank_, name_, class_, score_, winLoseText_;
    [Ui] private Transform iconTrans_;
    private uHeroIcon? itemSlot;
    private long userID;

    Box ILook.Look() =>
        Row(
            Row(Heading(out rank_), Widget(out medals_)).Center().Width(70),
            Card(out iconTrans_, 68),
            Column(Value(out name_), Note(out class_)).Tight().Left().Grow(),
            Label(out winLoseText_).Width(200),
            Picture("medal", 28),
            Value(out score_).Tint(Theme.Gold).Width(110),
            IconButton("search", OnClick_ShowDetail)
        );

    public void Init(GuildWarUserRecord member, int rank)
    {
        userID = member.UserId;
        if (rank_.ShowIf(!medals_.Show(rank))) rank_.text = $"{rank}";
        name_.text = $"{DuelTexts.Level(member.Level)} {member.Name.AsPlain()}";
        class_.text = Guild.instance.GetGradeText(member.MemberClass);
        score_.text = Utill.GetNumericString(member.Score);
        winLoseText_.text = ResultTexts.Format(WinsAndLossesText, member.Wins, member.Losses);
        WarLooks.ShowFace(ref itemSlot, iconTrans_, member.Image);
    }

    public void OnClick_ShowDetail() => UIManager.OpenUI(eUIType.lobby_UserInformation, new uUserInfo.Param(userID, true, true));
}

public class uGuildWar_RecordSlot_historyType : uFrameBase, ILook
{
    private const int NoPartyText = 11489;

    [Ui] private QelText date_, score_, battlePower_, emptyText_;
    [Ui] private Transform[] heroTrans;
    private uGuildWar_HeroSlot[]? heroSlots_;

    Box ILook.Look() =>
        Row([
            Note(out date_).Width(130),
            Value(out score_).Tint(Theme.Gold).Grow(),
            Picture("sword", 24),
            Value(out battlePower_).Width(130),
            Label(out emptyText_).Says(NoPartyText),
            .. Several(out heroTrans, GlobalVariable.maxPartyMember_, static (out place, _) => Card(out place, 68)),
        ]);

    public void Init(GuildWarUserRecordLog round)
    {
        date_.text = TimeHelper.GetAgoText(round.LastGameTime);
        score_.text = WarTexts.Points(round.Score);
        battlePower_.text = Utill.GetNumericString(round.BattlePower);
        var heroes = WarLooks.Fighters(round.HeroProfiles);
        emptyText_.ShowIf(heroes.Count == 0);
        heroSlots_ ??= Array.ConvertAll(heroTrans, uGuildWar_HeroSlot.CreateSlot);
        foreach (var (i, slot) in heroSlots_.Index())
            if (heroTrans[i].ShowIf(heroes.Count > 0)) slot.Init(heroes.ElementAtOrDefault(i));
    }
}

/// <summary>Somebody's hero on a small card; a click tells more about him.</summary>
public class uGuildWar_HeroSlot : uFrameBase
{
    private uItemCard itemSlot_ = null!;
    private HeroProfile? hero_;

    public static uGuildWar_HeroSlot CreateSlot(Transform parent)
    {
        var card = uItemCard.CreateUI(parent, uItemCard.Size.Small)!;
        card.SetHeroReset();
        var slot = card.SceneObject.AddComponent<uGuildWar_HeroSlot>();
        slot.itemSlot_ = card;
        return slot;
    }

    public void Init(HeroProfile? hero)
    {
        if (!this.ShowIf((hero_ = hero) is not null)) return;
        uItemCardFunc.InitHero(itemSlot_, hero);
        itemSlot_.onClick_ = OnClick;
    }

    public void OnClick()
    {
        if (hero_ is not null)
            uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.UnitInfo, hero_), false);
    }
}
