/*
 * Draws one hero's card in a deck, for the player's own team and for other players alike. ShowOwn
 * and ShowOthers fill a line of cards through InitHero and Init, which record whose hero it is,
 * choose between card and mask, and end in Finish. A click opens a tooltip or, on an own card in a
 * hiding mode, edits the team's hidden lists. The team answers with an ArenaEvent, and each
 * enabled card then reads its state anew, so no card has to know of the others.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>A hero of a deck. The player's own wears a mask while he is hidden; of another's only the mask is seen.</summary>
[Template("uis/kor/lobby/arenapartyheroslot")]
public class uArenaPartyHeroSlot : QelUIScenelet, ILook
{
    public const float Size = 80;

    private static readonly Color night = Color.Hex("7C68CC"), dark = Color.Hex("2A2050");

    [Ui] private Transform slotTrans_, glintTransform_;
    [Ui] private ToggleBG hiddenHeroToggle_;
    [Ui] private Image known_;
    [Ui] private SceneObject cashHiddenSlot_, freeHiddenSlot_, paidMark_;

    /// <summary>
    /// The running glint, kept so that it can be changed or cleared later.
    /// </summary>
    private ZORGlint? glint_;
    /// <summary>
    /// Set only for another player's hero; null marks the card as the player's own.
    /// </summary>
    private HeroBrief? hero_;
    /// <summary>
    /// Set only for the player's own hero. It is 0 on another's card, so that the own team's hidden
    /// lists are not matched against a stranger's id.
    /// </summary>
    private long heroId_;

    private static Qel.Objects.ArenaTeam Team => Arena.instance.MyArenaTeam;

    /// <summary>
    /// The edge of the card. A subclass overrides it, and the look and its socket both take their
    /// measures from here.
    /// </summary>
    protected virtual float Side => Size;

    /// <summary>Five places, of which an empty one keeps its room.</summary>
    public static Box Line(out List<uArenaPartyHeroSlot> slots) => Line<uArenaPartyHeroSlot>(out slots).Tight();

    /// <summary>Five places with cards of another class.</summary>
    public static Box Line<TSlot>(out List<uArenaPartyHeroSlot> slots) where TSlot : uArenaPartyHeroSlot =>
        Row(
                Several(
                    out slots,
                    GlobalVariable.maxPartyMember_,
                    static (out slot, _) =>
                    {
                        // Only the card is hidden for an empty place. The inset ground and the
                        // socket's size stay, so the other heroes don't move up.
                        var socket = Layers(Row().Grow().On("inset"), Widget(out TSlot made, "slot").Hidden());
                        slot = made;
                        return socket.Size(made.Side);
                    },
                    "hero"
                )
            )
            .Hug();

    public static Box Socket(out uArenaPartyHeroSlot slot) => Layers(Row().Grow().On("inset"), Widget(out slot).Hidden()).Size(Size);

    public static void ShowOwn(List<uArenaPartyHeroSlot> slots, List<long> heroes)
    {
        // Places past the end of the list get id 0, which hides their card.
        foreach (var (i, slot) in slots.Index()) slot.InitHero(heroes.ElementAtOrDefault(i));
    }

    public static void ShowOthers(List<uArenaPartyHeroSlot> slots, GrandArenaPartyInfo? deck, List<long>? hidden, List<long>? hiddenPaid)
    {
        // A missing deck yields five nulls, and with them five empty places.
        HeroBrief?[] heroes = [deck?.Hero1, deck?.Hero2, deck?.Hero3, deck?.Hero4, deck?.Hero5];
        foreach (var (slot, hero) in slots.Zip(heroes)) slot.Init(hero, hidden, hiddenPaid);
    }

    Box ILook.Look() => Layers(
        Card(out slotTrans_, Side),
        Either(out hiddenHeroToggle_, Layers(Somebody(), CornerFace(), Row().Grow().On("selected").As(out paidMark_)), null),
        Somebody().As(out freeHiddenSlot_).Hidden(),
        Layers(Somebody(), Row().Grow().On("selected")).As(out cashHiddenSlot_).Hidden(),
        Place(out glintTransform_)).Size(Side);

    public void InitHero(long heroId)
    {
        (hero_, heroId_) = (null, heroId);
        // An empty place stops here. What the card showed before stays on it unseen until the next
        // hero is set.
        if (!this.ShowIf(heroId > 0)) return;
        var card = ShowCard(free: false, paid: false);
        uItemCardFunc.InitHero(card, heroId, false);
        Finish(card, Qel.Logics.Hero.instance.GetHero(heroId)?.HeroUnit ?? 0);
    }

    public void Init(HeroBrief? hero, List<long>? hidden, List<long>? hiddenPaid)
    {
        (hero_, heroId_) = (hero, 0);
        if (!this.ShowIf(hero?.HeroId > 0)) return;
        // A missing list counts as hiding nobody, since null compared with true is false.
        var card = ShowCard(hidden?.Contains(hero!.HeroId) == true, hiddenPaid?.Contains(hero!.HeroId) == true);
        uItemCardFunc.InitHero(card, hero);
        Finish(card, hero!.Unit);
    }

    /// <summary>
    /// Another's hero always opens the tooltip, whatever the mode; an own hero does so only in the
    /// three modes that don't edit. In the others the click hides, reveals or replaces, and the
    /// mode then returns to the popup's usual one.
    /// </summary>
    public void OnClick()
    {
        const uTooltipPopup.eTooltipContentsType Unit = uTooltipPopup.eTooltipContentsType.UnitInfo;
        var arena = Arena.instance;
        if (hero_ is not null || arena.CurrentMode is Arena.Mode.Normal or Arena.Mode.ChangePartyIndexMode or Arena.Mode.Ready)
        {
            uTooltipPopup.OpenUI(
                hero_ is null ? uTooltipPopup.MakeTooltipPopupData(Unit, heroId_) : uTooltipPopup.MakeTooltipPopupData(Unit, hero_),
                false
            );
            return;
        }
        Edit(arena.CurrentMode, heroId_);
        arena.CurrentMode = uArena_SetHiddenHero_Popup.UsualMode;
    }

    protected override void OnEnabled() => Listen<ArenaEvent>(OnArenaEvent);

    /// <summary>
    /// A disabled card hears no events, so its glint is cleared with it; InitHero or Init draws the
    /// state again.
    /// </summary>
    protected override void OnDisabled()
    {
        ListenNoMore();
        GlintManager.ClearGlint(ref glint_);
    }

    /// <summary>The small face in the corner of a hidden hero, for his owner.</summary>
    private Box CornerFace()
    {
        const float Share = 0.4f, Edge = 3;
        float size = Side * Share;
        return Place(Picture(out known_, size: size).Framed().At(Alignment.UpperLeft, Edge, -Edge, size, size));
    }

    /// <summary>A stranger in the dark, whoever he is, with the mask before his face.</summary>
    private Box Somebody()
    {
        // The face is the same for everyone, so the mask gives no hint of the hero behind it.
        const string Hooded = "m_rogue_dark_207";
        const float Head = 0.94f, MaskShare = 0.5f;
        var shape = Picture(out var stranger, name: "stranger");
        Looks.Show(stranger, IconAtlases.Face(Hooded));
        stranger.Color = dark;
        return Layers(
                Place(
                        shape.At(Alignment.LowerCenter, 0, 0, Side * Head, Side * Head),
                        Picture("mask").At(new System.Numerics.Vector2(0.5f, 0.42f), Side * MaskShare, Side * MaskShare)
                    )
                    .Clipped()
            )
            .On("dyed")
            .Tint(night)
            .Size(Side);
    }

    private static void Edit(Arena.Mode mode, long heroId)
    {
        // The replacing modes stand last in the enum, and their distance from the first is the
        // index in the paid list: the mode right after the first replaces index 1.
        if (mode >= Arena.Mode.PaidHiddenFirstChangeMode)
        {
            Team.SetChangePaidHiddenHero(heroId, mode - Arena.Mode.PaidHiddenFirstChangeMode);
            // A hero who has just taken a paid place gives up his free one. The check matters
            // because the exchange does nothing for an index past the end of the list.
            if (Team.PaidHiddenHeroes.Contains(heroId)) Team.SetRemoveHiddenHero(heroId);
        }
        else if (Team.IsHiddenHero(heroId))
        {
            // Both removals may be called, as each does nothing when the hero isn't in its list.
            Team.SetRemovePaidHiddenHero(heroId);
            Team.SetRemoveHiddenHero(heroId);
        }
        else if (mode == Arena.Mode.ChargeHiddenSetMode) Team.SetPaidHiddenHero(heroId);
        else Team.SetHiddenHero(heroId);
    }

    /// <summary>
    /// Either mask replaces the card, but the card is still returned and filled, so callers need
    /// not tell the cases apart. Own heroes come with both flags false, as their mask is laid over
    /// by ShowHidden.
    /// </summary>
    private uItemCard ShowCard(bool free, bool paid)
    {
        freeHiddenSlot_.SetActive(free);
        cashHiddenSlot_.SetActive(paid);
        slotTrans_.SceneObject.SetActive(!free && !paid);
        return DuelCards.In(slotTrans_);
    }

    private void Finish(uItemCard card, int unit)
    {
        card.onClick_ = OnClick;
        if (unit > 0) known_.Sprite = IconAtlases.Face($"{UnitTable.GetData(unit).Skin}");
        // The event tag depends on the player's own buffs and is left off the cards of others.
        card.SetEventHeroTag(hero_ is null && Event.instance.IsEventHeroBuff(unit, false));
        ShowHidden();
    }

    private void OnArenaEvent(ArenaEvent change)
    {
        if (
            change.eventType
            is ArenaEvent.EventType.ChargeHiddenHero
                or ArenaEvent.EventType.SetHiddenHero
                or ArenaEvent.EventType.RemoveHiddenHero
        )
            ShowHidden();
    }

    /// <summary>
    /// Reads the team's lists each time instead of the event's content, so it serves both the first
    /// drawing and every later change.
    /// </summary>
    private void ShowHidden()
    {
        bool hidden = Team.IsHiddenHero(heroId_), paid = Team.PaidHiddenHeroes.Contains(heroId_);
        hiddenHeroToggle_.OnToggle(hidden);
        paidMark_.SetActive(paid);
        glintTransform_.Shine(ref glint_, paid ? GlintManager.eEffectTag.ArenaHidePay : GlintManager.eEffectTag.ArenaHide, hidden);
    }
}
