/*
 * Draws one line of small gear cards and one of skill signs, each of which takes a press as a
 * whole. HeroSummary.Show pairs the wear slots and skill places with the signs built in Look, in
 * the same order, and each sign draws itself. A press asks the enclosing uHeroInfos to change tab,
 * so this part works only inside that window.
 */
using Host;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>What a hero wears and what he can do, in small; a press leads to the tab of each.</summary>
public class HeroSummary : QelUIScenelet, ILook
{
    [Ui] private SummaryPiece[] pieces_;
    [Ui] private SummarySkill[] skills_;

    Box ILook.Look() => Column(
        Line("HeroInfo.gear", Several(out pieces_, WearRules.Slots.Length)).OnClick(OnGear),
        Line("HeroInfo.skills", Several(out skills_, uHeroInfos_Skills.SkillCount)).OnClick(OnSkills)).Tight();

    private static Box Line(Words name, Box[] signs) =>
        Row(Note(name).Width(64), Row(signs).Gap(16), Picture("next", 20).Tint(Theme.Muted)).On("inset").Pad(12, 3).Height(50);

    public void Show(Hero hero)
    {
        foreach (var (slot, piece) in WearRules.Slots.Zip(pieces_)) piece.Show(slot, hero);
        // Zip stops at the shorter list, so a sign without a skill place keeps its former look. A
        // skill counts as open once the hero's Evolve reaches what its position needs.
        foreach (var ((position, skill), sign) in SkillPlaces.Of(hero.UnitTable).Zip(skills_))
            sign.Show(SkillTable.table_.FindData(skill), hero.Evolve >= SkillPlaces.NeedEvolve(position));
    }

    public void OnGear() => Open(uHeroInfos.HeroEquips);
    public void OnSkills() => Open(uHeroInfos.HeroSkills);

    private void Open(int tab) => ((uHeroInfos)ParentUIBase!).OnSelectedHeroMenu(tab);
}

public class SummaryPiece : Component, ILook
{
    private const float CardSize = 44;

    [Ui] private uItemCard card_;
    [Ui] private Image sign_;
    [Ui] private SceneObject free_;

    Box ILook.Look()
    {
        var piece = Layers(
                Row(Picture(out sign_, size: 30))
                    .Center()
                    .On("card")
                    .Over(Picture("plus", 18).Tint(Theme.Gold).As(out free_), Alignment.LowerRight),
                Widget(out card_).Size(CardSize)
            )
            .Size(CardSize);
        // A press is for all of them.
        piece.As(out CanvasGroup group);
        // Otherwise the card would take the press itself and the line's OnGear would not run.
        group.BlocksInput = false;
        return piece;
    }

    public void Show(ItemSubType slot, Hero hero)
    {
        var piece = hero.GetEquipItem(slot);
        sign_.Sprite = SlotMounted_Slot.SignOf(slot);
        sign_.Color = Color.White with { A = 0.75f };
        // Sign and plus stand for an empty slot, the card for a filled one; the same test drives
        // all three, so they can't overlap.
        sign_.SceneObject.SetActive(piece is null);
        free_.SetActive(piece is null);
        card_.SceneObject.SetActive(piece is not null);
        uItemCardFunc.InitEquipItem_(card_, piece);
    }
}

public class SummarySkill : QelUIScenelet, ILook
{
    [Ui] private Image sign_;

    Box ILook.Look() => Row(Picture(out sign_, size: 44)).Hug();

    public void Show(SkillTable? skill, bool isOpen)
    {
        SceneObject.SetActive(skill is not null);
        // The row is read below, so a place without a skill must end here, already hidden.
        if (skill is null) return;
        QelIcon?.GetIcon(skill.SkillIconFolder, skill.Picture(), sign_);
        (sign_.Grey, sign_.Alpha) = isOpen ? (0, 1) : (1, 0.5f);
    }
}
