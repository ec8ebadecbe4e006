using System.Collections;
using Host;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>Heroes are chosen here to become skill stones and potential; the view that follows sends the request.</summary>
[Template("uis/kor/lobby/lobby_herodisassemble")]
public partial class uHeroInfos_Disassemble : PickingScreen, ILook
{
    private const int MaxSlotCount = GrowthRules.MostDisassembled;
    private const int HintText = 2006, FullText = 1460, Question = 1051006, RareQuestion = 1051013;
    private const float fxTimeAfterLast_ = 1.5f;

    [Ui] private uHeroInfos_DisassembleSlot[] slots_;
    [Ui] private QelText materialDesc_;
    [Ui] private ItemAmount skillStoneCount_, heroPotentialCount_;

    protected override string Heading => Texts.TakeApart.zorSystemString();
    protected override int HelpIndex => 80;
    protected override string Hall => "goldenstage";
    protected override bool? Descending => true;

    /// <summary>What brings the open screen back later.</summary>
    public static Qel.View.Action.HeroInfo.HeroInfoProperty? GetViewProperty() =>
        UIManager.GetUI(eUIType.lobby_HeroDisassemble) is var screen && screen != null && screen.IsOpen
            ? new(0, isDisassemble: true)
            : null;

    Box ILook.Look() => Frame(Column(
        Row(Label("uDisassemble_Result_Material.held").Edged(), Widget(out skillStoneCount_), Widget(out heroPotentialCount_))
            .On("pill").Pad(16, 4).Loose().Hug(),
        Layers(Tiles(190, 98, Several(out slots_, MaxSlotCount)), Value(out materialDesc_).Center().Edged()).Grow(),
        Row(Button(OnOpenFilter, "PickingScreen.chooseAll").Neutral(), Space(), StepButton(OnDisassemble, Texts.TakeApart).Danger())));

    public override void OnShowUI()
    {
        base.OnShowUI();
        materialDesc_.text = HintText.With(MaxSlotCount);
        Listen<HeroInfos_Disassemble_Finish>(_ => StartOver());
        StartOver();
    }

    protected override void ListCandidates() => materialHeroInventory_.RefreshHeroes();

    protected override void RefreshSlots()
    {
        foreach (var (place, slot) in slots_.Index()) slot.SceneObject.SetActive(slot.Init(place, Chosen.ElementAtOrDefault(place)));
        materialDesc_.SceneObject.SetActive(Chosen.Count == 0);
        SetCost();
    }

    protected override void SetCost()
    {
        skillStoneCount_.Show(ItemCode.SkillStone, Utill.GetNumericString(GrowthCards.Held(ItemCode.SkillStone)));
        heroPotentialCount_.Show(ItemCode.HeroPotential, Utill.GetNumericString(GrowthCards.Held(ItemCode.HeroPotential)));
        price_.Show(eResrouceType.Gold, 0);
        button_.Interactable = Chosen.Count > 0;
    }

    protected override void Pick(Hero hero)
    {
        if (Chosen.Count >= MaxSlotCount) Dialog.Note(FullText);
        else Offer(hero);
    }

    public void OnAutoRegistMaterialHeroSlot(long heroId)
    {
        if (!HeroHelper.IsUnusable(heroId)) Add(heroId);
    }

    public void OnOpenFilter() =>
        materialHeroInventory_.OpenFilter(HeroFilter.HeroDisassembleMaterialFilterKey_, OnAutoRegistMaterialHeroSlot, MaxSlotCount);
    public void OnDisassemble() => Dialog.Ask(Logic.CheckMaterialHeroTier() ? RareQuestion : Question, () => StartTask(CoDisassemble()));

    private IEnumerator CoDisassemble()
    {
        var info = new DisassembleResultInfo();
        info.SetInfo(Chosen, 0);
        Logic.ClearMaterialHeroList();
        button_.Interactable = false;
        UIBlocking.On(false);
        try
        {
            for (int place = 0; place < info.HeroList.Count; place++)
            {
                ShowHeroDisassembleSlotEffect.TempInstance.slotIndex = place;
                ShowHeroDisassembleSlotEffect.TempInstance.BroadCast();
            }
            QelUISoundPlayer.PlaySound(eUISound.HeroDisassemble_SlotEffect, false);
            yield return new WaitForSecondsQelTime(fxTimeAfterLast_);
        }
        finally
        {
            UIBlocking.Off();
        }
        Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.DisassembleResultView, info);
    }
}
