using Host;
using Qel.Consts;
using Qel.Shared;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;
using HeroLogic = Qel.Logics.Hero;
using UIEffect = GlintManager.eEffectTag;

/// <summary>A skill in a strip at the hero's feet.</summary>
public class StripSlot : QelUIScenelet, ILook
{
    private static readonly Color special = Color.Hex("E3C4FF");

    [Ui] private Image icon_;
    [Ui] private SceneObject lock_, select_;
    [Ui] private QelText label_;

    public Action? Pressed { get; set; }

    Box ILook.Look() => Column(
        IconButton("none", OnClick).Size(64).Over(Picture(out icon_, size: 54)).Over(Picture("lock", 30).As(out lock_))
            .Over(new Box("select").On("selected").Size(72).As(out select_).Hidden()),
        Label(out label_).Sized(Letters.Small).Center().Height(40)).Flush().Center().On("glass").Pad(2, 2).Width(68);

    /// <param name="isSpecial">Told by its colour.</param>
    public void Show(SkillTable? skill, bool isLocked, string label, bool isSpecial = false)
    {
        icon_.SceneObject.SetActive(skill is not null);
        if (skill is not null) QelIcon?.GetIcon(skill.SkillIconFolder, skill.Picture(), icon_);
        icon_.Color = isLocked ? QelColor.Gray : QelColor.White;
        lock_.SetActive(isLocked);
        (label_.text, label_.Color) = (label, isSpecial ? special : Theme.Cream);
    }

    public void Select(bool isOn) => select_.SetActive(isOn);

    public void OnClick() => Pressed?.Invoke();
}

/// <summary>The hero's skills; a press brings one into sight in the tab.</summary>
public class uHeroDetails_Skill_SlotInfo() : HeroStrip(uHeroInfos.HeroSkills), ILook
{
    [Ui] private StripSlot[] slots_;

    Box ILook.Look() => Foldable(Row(Several(out slots_, uHeroInfos_Skills.SkillCount)).Center());

    public override void Refresh()
    {
        if (Shown is not { } hero) return;
        foreach (var (index, (position, skill)) in SkillPlaces.Of(hero.UnitTable).Index())
        {
            var slot = slots_[index];
            slot.SceneObject.SetActive(skill > 0);
            slot.Show(
                SkillTable.table_.FindData(skill),
                hero.Evolve < SkillPlaces.NeedEvolve(position),
                SkillKinds.NameOf(hero.UnitTable, skill)
            );
            slot.Select(false);
            slot.Pressed = () => OnClick(index);
        }
    }

    public void OnClick(int index)
    {
        for (int i = 0; i < slots_.Length; i++) slots_[i].Select(i == index);
        SelectQuickSkill.TempInstance.selectIndex = index;
        SelectQuickSkill.TempInstance.BroadCast();
    }
}

/// <summary>The hero's places for potentials; the tab is about the chosen one.</summary>
public class uHeroDetails_Potential_SlotInfo() : HeroStrip(uHeroInfos.HeroPotential), ILook
{
    private const int NormalText = 11180, SpecialText = 11181, NormalSlot = 1;

    [Ui] private StripSlot[] slots_;

    private int selectSlotIndex_;
    private ZORGlint? selectEffect_;

    Box ILook.Look() => Foldable(Row(Several(out slots_, HeroConst.MaxUpgrade)).Tight().Center());

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<SelectPotentialSlot>(OnSelectPotentialSlot);
        Listen<QelNotify.Lobby.HeroPotentialEvent>(_ => Refresh());
    }

    protected override void OnChosen(HeroInfoNotify message)
    {
        selectSlotIndex_ = 0;
        base.OnChosen(message);
        ShowSelectEffect();
    }

    public override void Refresh()
    {
        if (Shown is not { } hero) return;
        int normal = 0, special = 0;
        foreach (var (index, slot) in slots_.Index())
        {
            bool isOpen = hero.Upgrade > index;
            var potential = isOpen
                ? HeroLogic.instance.GetHeroPotentialTableOfSkillIndex(HeroLogic.instance.GetPotentialSlotRegistIndex(heroId_, index))
                : null;
            string label = IsNormal(index)
                ? string.Format(NormalText.zorSystemString(), ++normal)
                : string.Format(SpecialText.zorSystemString(), ++special);
            slot.Show(potential is null ? null : SkillTable.table_.FindData(potential.Effect), !isOpen, label, !IsNormal(index));
            slot.Select(index == selectSlotIndex_);
            slot.Pressed = () => OnClick(index);
        }
    }

    private static bool IsNormal(int slot) => Utill.GetGlobalTableValue(eGlobalTableKey.HeroPotentialitySlot1_Type + slot) == NormalSlot;

    public void OnClick(int index)
    {
        if (index == selectSlotIndex_) return;
        SelectPotentialSlot.TempInstance.slotIndex = index;
        SelectPotentialSlot.TempInstance.BroadCast();
    }

    private void OnSelectPotentialSlot(SelectPotentialSlot message)
    {
        selectSlotIndex_ = message.slotIndex;
        if (Shown?.Upgrade <= selectSlotIndex_) Toast(Texts.PlaceOpensAtTranscend, selectSlotIndex_ + 1);
        Refresh();
        ShowSelectEffect();
    }

    private void ShowSelectEffect()
    {
        GlintManager.ClearGlint(ref selectEffect_);
        PlayAt(
            slots_[selectSlotIndex_].Transform,
            IsNormal(selectSlotIndex_) ? UIEffect.SelectedPotentialSlot : UIEffect.HeroPotentialSpecialSlot,
            ref selectEffect_
        );
    }
}
