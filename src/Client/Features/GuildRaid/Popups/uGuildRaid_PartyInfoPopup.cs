/*
 * Lists a raid party, one slot for each member and in it a card for each hero. The profiles arrive
 * as a Param in OnOpenUI and are kept until OnShowUI hands them to the slots by place. The number
 * of slots is fixed, so a slot without a member or hero gets null and hides itself.
 */
using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The members of a raid's party with their heroes.</summary>
[Template("uis/kor/lobby/guild_raid_party_popup"), Window(eUIType.lobby_GuildRaidPartyInfo)]
public partial class uGuildRaid_PartyInfoPopup : GuildPopup, ILook
{
    public class Param
    {
        public List<PlayerProfile>? playerProfiles;
    }

    [Ui] private List<uGuildRaid_PartyMemberSlot> partyList_;
    private List<PlayerProfile>? playerProfiles_;

    Box ILook.Look() =>
        Popup(
                PopupSize.Wide,
                Title("title"),
                OnClose,
                Several(out partyList_, GuildRaid.MaxGuildRaidPartyMember)
            )
            .WithPopupScene(BossColours.Crown);

    public override IEnumerator OnOpenUI(object? param)
    {
        // Stored before the base class goes on with the opening, because OnShowUI reads the list
        // from the field.
        if (param is Param party) playerProfiles_ = party.playerProfiles;
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (GuildRaid.instance.SelectedTable is not null) partyList_[0].DyeSheet(BossColours.Of(GuildRaid.instance.Boss.Dungeon));
        ShowHunt();
        // A missing or short list is no error: with two profiles, the slots from the third on get
        // null and are hidden.
        foreach (var (place, slot) in partyList_.Index()) slot.Init(playerProfiles_?.ElementAtOrDefault(place));
    }

    /// <summary>Below the title the first of them calls the others against their boss.</summary>
    private void ShowHunt()
    {
        RaidBoss? boss = GuildRaid.instance.SelectedTable is null ? null : GuildRaid.instance.Boss;
        // The caller's picture falls back to 0 when the list is missing or empty, or its first
        // member has no profile.
        PopupScene.ShowBossHunt(this, playerProfiles_?.FirstOrDefault()?.UserProfile?.Image ?? 0, "calling", boss);
    }
}

[Template("uis/kor/lobby/guildraid_partymemberslot")]
public class uGuildRaid_PartyMemberSlot : QelScenelet, ILook
{
    private const int PartyHeroes = 5;

    [Ui] private LineFigure icon_;
    [Ui] private QelText level_, nickname_, damage_;
    [Ui] private List<uGuildRaid_PartyHeroSlot> heroSlot_;

    /// <summary>
    /// The hero row is 5 × 106 + 16 = 546 wide, so a change of PartyHeroes has to be carried into
    /// this sum.
    /// </summary>
    Box ILook.Look() => Parchment.Line(
        Column(
                Heading(out nickname_),
                Row(Note(out level_), Picture("sword", 22), Value(out damage_)).Tight().Left()
            )
            .Tight()
            .Left()
            .Grow(),
        Row(Several(out heroSlot_, PartyHeroes)).Tight().Left().Width(5 * uGuildRaid_PartyHeroSlot.Size + 16)).WithFigure(out icon_, 128);

    public void Init(PlayerProfile? player)
    {
        // Set on each call, so a slot hidden for lack of a profile comes back when it is given a
        // member.
        SceneObject.SetActive(player?.UserProfile is not null);
        if (player?.UserProfile is not { } profile) return;
        icon_.Show(profile.Image);
        level_.text = GuildWords.Level(profile.Level);
        nickname_.text = profile.Nickname.AsPlain();
        // Despite the field's name, this is the member's battle power and not damage dealt.
        damage_.text = Utill.GetNumericString(player.BattlePower);
        SetHeroes(player);
    }

    public void SetHeroes(PlayerProfile player)
    {
        // Empty places are taken out before the slots are filled, so the cards close up to the
        // left: hero ids 3, 0 and 7 fill the first two slots and hide the other three. Heroes
        // beyond PartyHeroes are not shown.
        var heroes = player.HeroProfiles?.FindAll(static hero => hero?.HeroId > 0) ?? [];
        foreach (var (place, slot) in heroSlot_.Index()) slot.Init(heroes.ElementAtOrDefault(place));
    }
}

[Template("uis/kor/lobby/guildraid_partyheroslot")]
public class uGuildRaid_PartyHeroSlot : QelScenelet, ILook
{
    internal const float Size = 106;

    [Ui] private Transform place_;
    private uItemCard? itemSlot_;
    /// <summary>
    /// Kept for OnClick, which opens the tooltip of the hero shown last.
    /// </summary>
    private HeroProfile? hero_;

    Box ILook.Look() => Layers(Card(out place_, Size)).Size(Size);

    public void Init(HeroProfile? hero)
    {
        SceneObject.SetActive((hero_ = hero) is not null);
        if (hero is null) return;
        // The card is made on first need and then reused, so refilling a slot doesn't stack a
        // second card on it.
        if (itemSlot_ == null) itemSlot_ = uItemCard.CreateUI(place_, uItemCard.Size.Small)!;
        uItemCardFunc.InitHero(itemSlot_, hero);
        itemSlot_.onClick_ = OnClick;
    }

    public void OnClick() =>
        uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.UnitInfo, hero_!), false);
}
