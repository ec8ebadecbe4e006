using System.Collections;
using Host;
using Qel;
using Qel.Shared;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;
using HeroLogic = Qel.Logics.Hero;

/// <summary>A hero who was taken apart, with his skill stones and, a little later, his potential.</summary>
public class uDisassemble_ResultSlot : CardHolder
{
    public const float BurnTime = 1;

    [Ui] private LargeAmount objSuccess_, heroPotentialObj_;
    [Ui] private SceneObject objFail_;
    private readonly WindowEffects effects = new();
    private int potential;

    public long HoreId { get; private set; }

    public override Box Look() =>
        Plate(
                Card(out iconTrans_, 112),
                Layers(Widget(out objSuccess_), Label("nothing").Center().As(out objFail_)).Height(48),
                Widget(out heroPotentialObj_)
            )
            .Aligned(Alignment.UpperCenter)
            .OnTip()
            .Width(176)
            .Height(184);

    public bool Init(long heroId, int skillStones, int heroPotential)
    {
        (HoreId, potential) = (heroId, heroPotential);
        objSuccess_.Show(ItemCode.SkillStone, skillStones);
        objFail_.SetActive(skillStones < 1);
        heroPotentialObj_.Show(ItemCode.HeroPotential, 0);
        if (HeroLogic.instance.GetHero(heroId) is not { } hero) return false;
        itemSlot.ShowMaterial(hero);
        effects.Play(skillStones > 0 ? eEffectTag.HeroDisassembleSlotSuccess : eEffectTag.HeroDisassembleSlotFail, iconTrans_);
        return true;
    }

    public void ShowHeroPotentialEffect()
    {
        if (potential > 0) StartTask(CoShowHeroPotential());
    }

    protected override void OnDisabled()
    {
        StopAllTasks();
        effects.Clear();
        base.OnDisabled();
    }

    private IEnumerator CoShowHeroPotential()
    {
        effects.Clear();
        effects.Play(eEffectTag.HeroDisassembleSlotBurnDown, iconTrans_);
        objFail_.SetActive(false);
        yield return new WaitForSecondsQelTime(BurnTime);
        heroPotentialObj_.Show(ItemCode.HeroPotential, potential);
    }
}
