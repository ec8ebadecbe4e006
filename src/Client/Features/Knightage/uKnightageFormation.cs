/*
 * Shows the back, middle and front lines of a party, each with its heroes above and its skills
 * below. OnOpenUI settles the party, then OnShowUI remembers the skill positions in force and
 * fills the stands and panels. A click in a slot changes the position in the shared logic at once,
 * without a request. OnApply sends the choices and remembers them when its callback runs; OnHideUI
 * writes the remembered positions back, which drops whatever was not applied.
 */
using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>The skills of the three lines. Raising one holds at once; a choice holds only once it is applied.</summary>
[Template("uis/kor/lobby/effect_main_new"), Window(eUIType.lobby_KnightageFormation, UILoadInfo.ParamFlag.main)]
public class uKnightageFormation : UIBase, ILook
{
    private const int TitleText = 1335, HelpIndex = 2040, AppliedText = 50_013_004;

    private const string Ground = "meadow_ramparts";

    /// <summary>
    /// The stands, the skill panels and inForce are all matched to this array by position, so a new
    /// order here must be repeated in Look and in the panel array of OnShowUI.
    /// </summary>
    private static readonly BattleArrayLine[] lines = [BattleArrayLine.Back, BattleArrayLine.Middle, BattleArrayLine.Front];

    [Ui] private uKnightageFormation_SkillInfo backwardSkillInfo_, middleSkillInfo_, forwardSkillInfo_;

    [Ui] private FormationStand[] stands_;
    private Qel.Objects.Party? party;

    /// <summary>For each line, the position of the skill that the server knows.</summary>
    private int[] inForce = [];

    private static Qel.Logics.BattleArray Logic => Qel.Logics.BattleArray.instance;

    Box ILook.Look()
    {
        var stands = Several(out stands_, lines.Length);
        return PageAt(
            Ground,
            Grid(
                3,
                Named(stands[0], "back", "meadow_hill"),
                Named(stands[1], "middle", "meadow_targets"),
                Named(stands[2], "front", Ground)
            ).WithFigureBeside(Ground, "m_guard_light_104"),
            Grid(3, Widget(out backwardSkillInfo_), Widget(out middleSkillInfo_), Widget(out forwardSkillInfo_)),
            Space(), Row(Space(), Label("hint").Sized(Letters.Large).Hug(), Button(OnApply).Main()));
    }

    private static Box Named(Box stand, string line, string ground) =>
        stand
            .Before(ground, Looks.Undimmed, PictureKinds.LandmarkScreen)
            .Over(Row(Heading(line)).On("pill").Pad(14, 4).Hug(), Alignment.UpperLeft, inset: 6);

    /// <param name="param">The party whose lines are shown; without one it is that of the story.</param>
    public override IEnumerator OnOpenUI(object? param)
    {
        var parties = Qel.Logics.Party.instance;
        // An argument of another type counts as none. If no party is found either, the field stays
        // null and OnShowUI shows three empty lines.
        party = param as Qel.Objects.Party ?? parties.GetParty(DungeonType.Normal, parties.GetPartyIndex(DungeonType.Normal));
        yield break;
    }

    public override void SetBaseUI() =>
        uContentTopFrame.SetContent(TitleText.zorSystemString(), SortingOrder, true, OnClose, HelpIndex, icon: Theme.Icon("shield"));

    public override void OnShowUI()
    {
        base.OnShowUI();
        // This has to come before the player can click a slot, because OnHideUI restores exactly
        // what is read here.
        Remember();
        foreach (var (stand, line) in stands_.Zip(lines)) stand.Show(party?.HeroesOn(line) ?? []);
        foreach (var (panel, line) in new[] { backwardSkillInfo_, middleSkillInfo_, forwardSkillInfo_ }.Zip(lines)) panel.Init(line);
        Qel.Logics.Notification.instance.SetContentsNoti(eNotificationType.Knightage_ArraySkillLevelUpPossible, false);
    }

    /// <summary>Whichever way the player leaves.</summary>
    public override void OnHideUI()
    {
        // After an applied choice inForce already holds the new positions, so writing them back
        // changes nothing.
        foreach (var (line, position) in lines.Zip(inForce)) Logic.SetApplySkillPos(line, position);
        // With an empty array Zip yields no pairs, so hiding again before the next show restores
        // nothing.
        inForce = [];
        base.OnHideUI();
    }

    public void OnClose() => UIManager.CloseUI(this);

    /// <summary>
    /// The positions are remembered only in the callback. Until it runs, leaving the window still
    /// brings back the earlier ones.
    /// </summary>
    public void OnApply() => Logic.RequsetBattleArrayChoose(() =>
    {
        Remember();
        Dialog.Note(AppliedText);
    });

    private void Remember() => inForce = [.. lines.Select(Logic.GetApplySkillPos)];
}

/// <summary>The skills of one line.</summary>
public class uKnightageFormation_SkillInfo : Component, ILook
{
    private const int SkillsOfLine = 3;

    [Ui] private uKnightageFormation_SkillSlot[] skillSlots_;

    Box ILook.Look() => Column(Several(out skillSlots_, SkillsOfLine)).Tight();

    public void Init(BattleArrayLine line)
    {
        // Places 0 to 2 are turned into skill indexes through the line's table. A slot that gets 0
        // or less hides itself.
        foreach (var (place, slot) in skillSlots_.Index())
            slot.Init(line, Qel.Logics.BattleArray.instance.GetSkillIndexInTable(line, place));
    }
}
