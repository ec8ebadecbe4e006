using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>A member of either guild: his defence and his battles.</summary>
[Template("uis/kor/lobby/lobby_guildwarmemberinfopopup"), Window(eUIType.lobby_guildWarMemberInfoPopup)]
public partial class uGuildWar_MemberInfoPopup : WarPopup, ILook
{
    [Ui] private QelText level_, name_, defenceBattlepower_;
    [Ui] private Transform[] heroGrid;
    [Ui] private uGuildWar_MemberLogList logList;
    private uGuildWar_HeroSlot[]? heroIconList;
    private long userID;

    Box ILook.Look() => Popup(WarLooks.Guards, PopupSize.Medium, Title("title"), OnClose,
        Panel(Row(Label(out level_), Heading(out name_).Grow(), Picture("shield", 26), Value(out defenceBattlepower_)),
            Row([
                .. Several(out heroGrid, GlobalVariable.maxPartyMember_, static (out place, _) => Card(out place, 88)),
                Space(),
                Button(OnClick_ShowDetail),
            ])),
        Note("battles"), Widget(out logList).Grow());

    public void Init(GuildWar.MemberInfo? info, bool isMyGuild)
    {
        if (info is null)
        {
            Dialog.Note(WarTexts.NoEntrantText);
            OnClose();
            return;
        }
        Show(
            info.uid,
            info.level,
            info.name,
            info.battlePower,
            (isMyGuild ? GuildWar.MyGuildBatchInfo : GuildWar.OppGuildBatchInfo).Find(party => party.UserId == info.uid)
        );
        GuildWar.GetRequestTargetAllBattleLog(userID, isMyGuild ? GuildWar.MyGuildId : GuildWar.OppGuildId, RefreshBattleLog);
    }

    /// <summary>While members gather, their parties have to be asked for one by one.</summary>
    public void Init(List<GuildWarPartyInfo> profileList, long uid)
    {
        if (profileList is [var party, ..]) Show(uid, party.Level, party.NickName, party.BattlePower, party);
    }

    public void OnClick_ShowDetail() =>
        GuildWar.GetDefenceTargetUserPartyList(
            static parties =>
                WarWindows.Open<uGuildWar_MemberDetailPopup>(eUIType.lobby_guildwarMemberInfoPopup, popup => popup.Init(parties)),
            userID,
            GuildWar.MyGuildId
        );

    private void Show(long uid, int level, string name, int power, GuildWarPartyInfo? party)
    {
        userID = uid;
        (level_.text, name_.text, defenceBattlepower_.text) = (DuelTexts.Level(level), name.AsPlain(), Utill.GetNumericString(power));
        var heroes = WarLooks.Fighters(party?.HeroProfiles);
        SetHeroPortrait(heroes);
        ShowPeople(GuildWar.FindMember(true, uid)?.image ?? GuildWar.FindMember(false, uid)?.image ?? 0, heroes);
        logList.Init(uid, []);
    }

    /// <summary>The member himself and one of his heroes.</summary>
    private void ShowPeople(int image, List<HeroProfile> heroes)
    {
        int beside = heroes.Select(static hero => UnitTable.GetData(hero.Unit).Skin).FirstOrDefault(skin => skin != image);
        PopupScene.Show(this, null, PopupScene.Of(image, "proud"), PopupScene.Of(beside, "proud"));
    }

    private void SetHeroPortrait(List<HeroProfile> profList)
    {
        heroIconList ??= Array.ConvertAll(heroGrid, uGuildWar_HeroSlot.CreateSlot);
        foreach (var (i, card) in heroIconList.Index()) card.Init(profList.ElementAtOrDefault(i));
    }

    private void RefreshBattleLog(bool result, List<GuildWarBattleLog> logs)
    {
        if (result && this != null) logList.Init(userID, logs);
    }
}

public class uGuildWar_MemberLogList : WarList<uGuildWar_GuildMemberHistorySlot, GuildWarBattleLog>
{
    private long uid_;

    protected override Words WhenEmpty => "War.noBattles";

    public void Init(long uid, List<GuildWarBattleLog> logs)
    {
        uid_ = uid;
        Show(logs);
    }

    protected override void Fill(uGuildWar_GuildMemberHistorySlot slot, GuildWarBattleLog row, int index) => slot.Init(uid_, row);
}

[Template("uis/kor/lobby/guildwar_guildmemberhistoryslot")]
public class uGuildWar_GuildMemberHistorySlot : uGuildWar_BattleEntryHistorySlot;

/// <summary>A battle, told for one side: whom it met, and how it went.</summary>
[Template("uis/kor/lobby/guildwar_battleentryhistoryslot")]
public class uGuildWar_BattleEntryHistorySlot : QelUIScenelet, ILook
{
    private const int HeldText = 11370, OverrunText = 11371, AttackWonText = 11372, AttackLostText = 11373, AttackedByText = 11501;
    private const int AttackedText = 11502;

    /// <summary>The colours of a success and of a failure.</summary>
    private static readonly Color[] colorList = [Parchment.Better, Parchment.Worse];

    [Ui] private QelText lv_, name_, resultLabel_;

    /// <summary>The seals of an attack and of a defence.</summary>
    [Ui] private WaxSeal[] resultIcons;
    [Ui] private Transform portrait_;
    [Ui] private Image edge_;
    private uHeroIcon? face_;

    Box ILook.Look() =>
        Parchment.Line([
                Card(out portrait_, 58),
                Column(Label(out name_), Note(out lv_)).Flush().Left().Grow(),
                Value(out resultLabel_).Right(),
                .. Several(out resultIcons, 2, static (out icon, _) => Widget(out icon).Size(50)),
            ])
            .Pad(16, 4)
            .Height(72)
            .WithOutcome(out edge_);

    public void Init(long targetUser, GuildWarBattleLog info)
    {
        bool attacked = info.User1?.Id == targetUser;
        SetLayout(
            attacked ? info.User2 : info.User1,
            isPassiveContext: !attacked,
            asAttack: attacked,
            info.WinTeam == (attacked ? WarRules.AttackerWins : WarRules.DefenderWins)
        );
    }

    /// <summary>An attack of the player's guild on the member whom he is about to attack.</summary>
    public void Init(GuildWarBattleLog info) =>
        SetLayout(info.User1, isPassiveContext: true, asAttack: true, info.WinTeam == WarRules.AttackerWins);

    private void SetLayout(UserProfile? other, bool isPassiveContext, bool asAttack, bool won)
    {
        lv_.text = DuelTexts.Level(other?.Level ?? 0);
        name_.text = ResultTexts.Format(isPassiveContext ? AttackedByText : AttackedText, (other?.Nickname ?? "").AsPlain());
        resultLabel_.text = (asAttack ? won ? AttackWonText : AttackLostText : won ? HeldText : OverrunText).zorSystemString();
        resultLabel_.Color = colorList[won ? 0 : 1];
        edge_.ShowOutcome(won);
        foreach (var (i, icon) in resultIcons.Index())
            if (icon.ShowIf(i == (asAttack ? 0 : 1))) icon.Show(won, i == 0 ? "sword" : "shield");
        if (portrait_.ShowIf(other is not null)) WarLooks.ShowFace(ref face_, portrait_, other!.Image);
    }
}
