/*
 * Runs the screen on which a hero pays materials for a higher level cap. Init is the way in: it
 * stores the hero's id, draws the hero and the caps, and leaves price, altar, item list and button
 * state to SetCost. While the screen is shown, a growth refresh message runs Init again for the
 * same hero. OnTranscend makes its own checks before it sends the upgrade, so it does not depend
 * on the state SetCost last drew.
 */
using Host;
using Qel;
using Qel.Consts;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>A hero with all his stars raises his level cap.</summary>
[Template("uis/kor/lobby/heroinfos_transcend"), Window(eUIType.lobby_HeroTranscend, UILoadInfo.ParamFlag.main)]
public partial class uHeroInfos_Transcend : GrowthScreen, ILook
{
    private const int TitleLevelText = 40045, BelowCapText = 3327;

    /// <summary>
    /// The kinds of item that SetCost asks the inventory below the altar to list.
    /// </summary>
    private static readonly List<ItemSubType> itemSubTypeList_ =
    [
        ItemSubType.Chrome,
        ItemSubType.HeroEvolve,
        ItemSubType.HeroMaterials,
        ItemSubType.BeyondStone,
    ];

    [Ui] private HeroMarks marks_;
    [Ui] private LargeBeforeAfter step_;
    [Ui] private MaterialCards materialSlots_;
    [Ui] private Altar altar_;
    [Ui] private uHeroInfos_MaterialItemInventory materialItemInventory_;
    [Ui] private QelText heroName_, notPossibleText_;
    [Ui] private ToggleBG canTranscend_;
    [Ui] private Image potential_;
    [Ui] private SceneObject opening_;

    protected override string Heading => TitleLevelText.zorString(eZorStringType.Level);
    protected override int HelpIndex => 0;
    protected override bool IsOnStage => true;

    Box ILook.Look() => Stage(
        Column(
            Who(out heroName_, out marks_),
            Label($"{nameof(uHeroInfos_TranscendLevelInfo)}.cap").Edged(),
            Widget(out step_),
            Paragraph("about")
        ),
        out _,
        Altar
            .In(out altar_, out materialSlots_, AltarOverStore, [])
            // What it opens beside the level limit.
            .Over(
                Column(
                        Picture(out potential_, size: 72).Over(Picture("plus", 30), Alignment.LowerRight, inset: -4),
                        Label("opens").Center()
                    )
                    .Tight()
                    .Center()
                    .On("card")
                    .InLightTheme()
                    .Pad(14, 10)
                    .Hug()
                    .As(out opening_),
                Alignment.UpperRight,
                inset: 16
            ),
        Widget(out materialItemInventory_).Grow(),
        Row(
            Button(OnComposeTranscendStone).Neutral(),
            Reason(out notPossibleText_),
            StepButton(OnTranscend, Words.Of(eZorStringType.Level, TitleLevelText)).Width(StepWidth).Dimmable(out canTranscend_)
        ));

    public override void OnShowUI()
    {
        base.OnShowUI();
        // The message's content is not read; the stored id is enough to draw everything anew.
        Listen<RefreshUIOfHeroGrowh>(_ => Init(heroId_));
    }

    public void Init(long heroId)
    {
        // Stored before the check, so the refresh handler and the request use the latest id even
        // if Init stops at the next line.
        heroId_ = heroId;
        if (Expected() is not { } hero) return;
        marks_.Show(hero, tellsLevel: true);
        // The hint about a potential slot shows only while Upgrade is below the number of slots.
        opening_.SetActive(hero.Upgrade < GameConsts.MaxPotentialitySlots);
        Icon.ShowItem(ItemCode.HeroPotential, potential_);
        heroName_.text = hero.GetName();
        // At Upgrade equal to MaxEvolve both sides show the same cap, since the next step is held
        // at MaxEvolve.
        step_.Show(CapAt(hero.Upgrade), CapAt(Math.Min(hero.Upgrade + 1, HeroConst.MaxEvolve)));
        SetCost();
    }

    protected override void SetCost()
    {
        // Can run apart from Init, so it looks the hero up again and does nothing without one.
        if (Target is not { } hero) return;
        // Has to come first: the item list takes its codes from these cards, and StepRefusal
        // judges by them.
        ShowPrice(materialSlots_, HeroHelper.GetUnitGrowthTable(GrowthType.BeyondLevel, hero.Upgrade));
        altar_.Show("icons/tier/violet_star", CapAt(Math.Min(hero.Upgrade + 1, HeroConst.MaxEvolve)), hero.SkinTable);
        materialItemInventory_.RefreshItems(itemSubTypeList_, true, materialSlots_.Codes);
        // The result is the number of a system text, or 0 when nothing stands in the way. A
        // positive one is written beside the button, and the button's look is switched on only at
        // exactly 0.
        int hindrance = StepRefusal(hero, materialSlots_);
        notPossibleText_.text = hindrance > 0 ? hindrance.zorSystemString() : "";
        canTranscend_.OnToggle(hindrance == 0);
    }

    private static string CapAt(int upgrade) => $"{HeroConst.GetMaxLevel(HeroConst.MaxEvolve, upgrade)}";

    public void OnComposeTranscendStone() => UIManager.OpenUI(eUIType.lobby_InventoryTranscend);

    public void OnTranscend()
    {
        // Level comes before materials, so a hero short of both is told about the level first.
        // Cards and price are tested apart, and either one being short is enough to stop. The
        // achievement request starts only from the upgrade's callback and is handed OnClose, so
        // the screen is not closed at the moment of the press.
        if (Expected() is not { } hero) return;
        if (!hero.IsMaxLevel()) Dialog.Note(BelowCapText);
        else if (materialSlots_.IsShort || price_.IsShort) Dialog.Note(FewMaterialsText);
        else Logic.RequestHeroUpgrade(heroId_, () => ClientCoroutine.Start<Action?>(ProtocolLobby.AchievementRecordReq, OnClose));
    }
}
