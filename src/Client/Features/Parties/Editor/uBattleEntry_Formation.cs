/*
 * Lays out the editor's page and ties its widgets to one party, which dungeonType_ and
 * presetIndex_ pick out together. OnOpenUI takes the kind of party from the parameter, OnShowUI
 * runs Init and then starts to listen, and OnHideUI stops listening. Touches then arrive as
 * messages, while the buttons below the field call their methods directly. Those methods clear the
 * choice before they open another view or ask a question, so an id or index needed afterwards is
 * copied first.
 */
using System.Collections;
using Host;
using Qel.Events.Hero;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using BattleEntry = QelNotify.Lobby.BattleEntry;
using Formation = Qel.View.Action.Formation;
using PartyKind = Qel.View.Action.Formation.FormationInfo.PartyKind;
using SceneManager = Qel.Scene.SceneManager;

/// <summary>
/// The editor of a content's parties. Its grid and its list announce touches, it decides and changes the party, and they redraw
/// from what it announces in turn. Parties are saved when its view is left.
/// </summary>
[Template("uis/kor/lobby/lobby_battleentry_formation"), Window(eUIType.lobby_BattleEntry_Formation, UILoadInfo.ParamFlag.main)]
public partial class uBattleEntry_Formation : UIBase, ILook
{
    private const int HelpPage = 2020;
    private const int ChooseFirstText = 5001, IsLeaderTeamText = 4922, LeaderTeamQuestion = 4924, LeaderTeamTitle = 4916;
    private const long NoGear = -1;

    [Ui] protected uBattleEntry_PartySelector partySelector_;
    [Ui] protected uBattleEntry_PartyStatus partyStatus_;
    [Ui] protected uBattleEntry_FormationStatus formationStatus_;
    [Ui] protected uBattleEntry_FormationGrid formationGrid_;
    [Ui] protected uBattleEntry_FormationInventory formationInventory_;
    [Ui] protected uBattleEntry_Formation_LinePassive linePassive_;
    [Ui] protected SceneObject leaderTeamBtn_;
    [Ui] protected Image ground_;
    [Ui] protected Transform passives_;

    /// <summary>
    /// Set from the selector in Init, and afterwards by each SelectPartySet message.
    /// </summary>
    protected int presetIndex_;
    private DungeonType dungeonType_;
    private PartyKind partyKind_;

    /// <summary>
    /// Looked up at each use, so it follows a change of preset and can be null. Methods that change
    /// the party hold it in a local.
    /// </summary>
    private Qel.Objects.Party? Edited => Party.instance.GetParty(dungeonType_, presetIndex_);

    private const float ListWidth = 526, ToolHeight = 52, LightOfField = 1.45f, MostTool = 340;

    private const float StatusHeight = 38;

    Box ILook.Look() => Editor(null);

    /// <param name="swaps">Stand below the field.</param>
    /// <param name="foot">Lies under the list and what fills the party from it; without it the amber button fills the party.</param>
    protected Box Editor(Box[]? swaps = null, Box? foot = null)
    {
        // The list is made before the buttons, because the next one binds to a method of
        // formationInventory_ and needs the instance.
        var inventory = Widget(out formationInventory_).Grow();
        var byRole = Button(formationInventory_.OnAutoAdd, $"{nameof(uBattleEntry_FormationInventory)}.OnAutoAdd")
            .Neutral()
            .Grow();
        var fill = Tool(OnAutoAdd).WithIcon("bolt");
        // Lines are shown in an order of their own, so each plate passes its line's distance from
        // the front and not its position in the row.
        var passives = PartyWidget.LinesAsShown.Select(line =>
            Whole(Row()).Grow().OnClick(OnClickLinePassive, line - BattleArrayLine.Front)
        );
        // The row of plates starts with a spacer as wide as the spirit's lane, so that the plates
        // stand below their lines.
        var field = Column(
                Widget(out partySelector_),
                Row(Row(Widget(out partyStatus_).Height(StatusHeight).Hug()).On("glass").Pad(14, 0).Hug(), Space()),
                Widget(out formationGrid_).Grow().Over(Widget(out linePassive_)),
                Column(
                        Layers(
                            Widget(out formationStatus_),
                            Row([Space().Grow(uBattleEntry_FormationGrid.SpiritLane), .. passives])
                                .Gap(uBattleEntry_FormationStatus.Apart)
                                .As(out passives_)
                        ).Height(uBattleEntry_FormationStatus.Height),
                        Row([
                                Drawn(Tool(OnEffect), "shield").Width(swaps is null ? 152 : 106, MostTool),
                                Drawn(Tool(OnCharacteristic), "book").Width(swaps is null ? 136 : 92, MostTool),
                                Drawn(Tool(OnDetailInfo), "search").Width(swaps is null ? 126 : 84, MostTool),
                                Drawn(Tool(OnSetLeaderTeam), "crown").Width(216, MostTool).As(out leaderTeamBtn_),
                                .. swaps ?? [],
                            ])
                            .Gap(8)
                            .Height(ToolHeight)
                    )
                    .Gap(8)
            )
            .Tight();
        // The button that fills the party gets the main look only without a foot.
        var page = StagePage(
            ListWidth,
            field,
            Column(inventory, Row(Tool(OnAutoDelete), byRole, foot is null ? fill.Main() : fill), foot).Tight()
        );
        // Words at the top are read before any sky.
        var dusk = Box.Backdrop("dusk").AddComponent<Image>();
        (dusk.Color, dusk.LowerColor) = (Theme.Ink with { A = 0.24f }, Theme.Ink with { A = 0 });
        (dusk.Rect.AnchorMin, dusk.RaycastTarget) = (new(0, 0.66f), false);
        // Empty until Init shows the picture of the place.
        ground_ = Box.Backdrop("ground").AddComponent<CoverImage>();
        return page;

        // Beside two more there is room for words only.
        Box Drawn(Box tool, string icon)
        {
            tool.Element.GetComponent<LayoutGroup>()!.Padding = new(9, 9, 2, 6);
            // A label must stay on one line, as the tools share a row of fixed height.
            tool.Element.GetComponentInChildren<Text>(includeInactive: true)!.KeepsLine = true;
            return swaps is null ? tool.WithIcon(icon) : tool;
        }

        // A line's whole plate is pressed.
        static Box Whole(Box panel)
        {
            // Only the colour is taken away; the image stays, so that the plate can be touched all
            // over.
            panel.As(out Image glass);
            (glass.Color, panel.Element.Name) = (Color.Clear, "info");
            return panel;
        }

        // With this class's words also where another derives it.
        static Box Tool(Action click) => Button(click, $"{nameof(uBattleEntry_Formation)}.{click.Method.Name}").Neutral().Grow();
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        // A missing parameter or one of another type counts as Default. The kind is stored before
        // the base opens, so it is there for the checks of the guild war.
        partyKind_ = (param as Formation.FormationInfo)?.partyKind ?? PartyKind.Default;
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Init runs before the listeners are added, so messages raised while the widgets are set
        // up do not reach the handlers here.
        Init(Dungeon.instance.BattleDungeonType);
        RegistEvent();
    }

    public override void OnHideUI()
    {
        UnRegistEvent();
        base.OnHideUI();
    }

    public override void SetBaseUI()
    {
        if (!IsShow || !IsOpen) return;
        // The exact type is compared, so an editor derived from this one does not get the entry
        // bars; nor does one opened without a dungeon.
        if (GetType() == typeof(uBattleEntry_Formation) && Dungeon.instance.BattleDungeonIndex > 0)
            EntryBars.Dress(this, Dungeon.instance.BattleDungeonType);
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uContentTopFrame.SetContent(Texts.Party.zorSystemString(), SortingOrder, true, OnBack, HelpPage, icon: Theme.Icon("flag"));
    }

    public void Init(DungeonType dungeonType)
    {
        dungeonType_ = dungeonType;
        // Cleared without the broadcast of ModeClear, as the widgets that would answer it are only
        // set up below.
        ClearChoice();
        partyStatus_.Init(dungeonType);
        formationStatus_.Init(dungeonType);
        formationInventory_.Init(dungeonType, ModeClear);
        formationGrid_.Init(dungeonType);
        // The picture falls back to the meadow when the dungeon has no row or its row names none.
        string place = DungeonTable.table_.FindData(Dungeon.instance.BattleDungeonIndex)?.DungeonResources ?? "meadow_green";
        Looks.ShowPlace(ground_, place, LightOfField, PictureKinds.PartyGround);
        partySelector_.Init(dungeonType);
        // The selector decides which preset comes first, so its index can be read only after its
        // Init.
        presetIndex_ = partySelector_.PresetIndex;
        // Only a preset can stand for the player.
        leaderTeamBtn_.SetActive(dungeonType != DungeonType.GuildWar && Party.TeamOf(dungeonType) is null);
        SetLinePassiveInfo();
        // Comes last because it may already ask the player to leave, and it needs the dungeon type
        // set above.
        CheckGuildWarState();
    }

    public void RegistEvent()
    {
        Listen<BattleEntry>(OnBattleEntry);
        Listen<BattleFormationModeClear>(OnModeClear);
        Listen<ClickBattleFormationLine>(OnClickBattleFormatioLine);
        Listen<ClickBattleFormationInvenSlot>(OnClickInvenSlot);
        Listen<BattleFormationSelectLineMode>(OnClickSelectLineMode);
        Listen<HeroEvent>(OnHeroEvent);
        Listen<GuildWarNotiEvent>(OnGuildWarNotiEvent);
        Listen<RaidUserPartyLeave>(OnHeroPartyLeave);
    }

    /// <summary>
    /// Drops all listeners at once, so a handler added in RegistEvent needs no line here.
    /// </summary>
    public void UnRegistEvent() => ListenNoMore();

    /// <summary>What strengthens a line stands below it.</summary>
    internal void ShareField(float[] widths)
    {
        // The grid calls this on each refresh with the spirit's share first and then the lines as
        // shown. A line with two heroes and room for another brings 2 + 0.8 = 2.8, or 3.15 with
        // the margin if it is the last. Keep the children of passives_ in that order, since shares
        // are given by position.
        uBattleEntry_FormationGrid.Share(passives_, formationStatus_.Share(widths));
    }

    public void SetLinePassiveInfo() => linePassive_.Init();

    private void OnHeroEvent(HeroEvent message)
    {
        // Only a new hero changes what the list has to offer; other hero events are left alone.
        if (message.heroEventType == HeroEventType.AddHero) formationInventory_.RefreshSlots(reset: false);
    }

    public void OnDetailInfo()
    {
        // The card of the list goes before the member: ids 0 and 42 give 42. The id is copied
        // because ModeClear sets both to 0.
        long id = InvenSelectId > 0 ? InvenSelectId : PartySelectId;
        if (id < 1) Dialog.Note(ChooseFirstText);
        if (id < 1 || uBattleEntry_LargeHeroSlot.RefusesDetails()) return;
        ModeClear();
        if (SpiritOf(id) is not null) Go(eMainViewType.SpiritInfoView, new Qel.View.Action.SpiritInfo.SpiritInfoProperty(id));
        else Go(eMainViewType.HeroInfoView, new Qel.View.Action.HeroInfo.HeroInfoProperty(id, NoGear));
    }

    public void OnCharacteristic()
    {
        ModeClear();
        // A team's deck is named by its index, any other party by the selector's dungeon type, so
        // the view receives either an int or a DungeonType.
        object whose = Party.TeamOf(dungeonType_) is null ? partySelector_.DungeonType : presetIndex_;
        // The view opens from the callback, once the request for the skills has come back.
        Mastery.RequestMasterySkills(() => Go(eMainViewType.MasteryView, whose));
    }

    public void OnEffect()
    {
        ModeClear();
        UIManager.OpenUI(eUIType.lobby_KnightageFormation, Edited);
    }

    public void OnSetLeaderTeam()
    {
        ModeClear();
        // Copied, because the question is answered later and must still mean the preset for which
        // it was asked.
        int preset = presetIndex_;
        if (Party.instance.GetPartyIndex(DungeonType.Friendly) == preset) Dialog.Note(IsLeaderTeamText);
        else Dialog.Ask(LeaderTeamQuestion, () => Party.instance.RequestHeroPartyDisplay(preset), title: LeaderTeamTitle);
    }

    /// <param name="pos">The line, counted from 0 at the front.</param>
    public void OnClickLinePassive(int pos)
    {
        var click = ClickLinePassive.TempInstance;
        (click.presetIndex, click.dungeonType, click.formationType) = (presetIndex_, dungeonType_, BattleArrayLine.Front + pos);
        click.BroadCast();
    }

    /// <summary>Nobody leaves an empty party behind: he is shown the first.</summary>
    public void OnBack()
    {
        // True is the answer that lets the player go. The shown preset is stored for the content
        // before the view changes, so it is not lost.
        if (Party.instance.CheckAnyPartyEmpty())
        {
            Party.instance.SetContentsPartyIndexChange(partySelector_.DungeonType, presetIndex_);
            Formation.ChangePreviousView();
            return;
        }
        SetBaseUI();
        // FindIndex gives -1 when the search finds no empty party, and Max turns that into the
        // first preset. If the third party is empty, index 2 is selected.
        BattleEntry.OnSelectPartySet(Math.Max(Party.instance.GetParties(dungeonType_).FindIndex(static party => party.IsEmpty), 0));
        Dialog.Note(Texts.EveryPartyNeedsHero);
    }

    private static void Go(eMainViewType view, object? data = null)
    {
        var scenes = SceneManager.instance;
        // Without a scene manager the request is dropped silently.
        if (scenes != null) scenes.ChangeView(view, data);
    }
}
