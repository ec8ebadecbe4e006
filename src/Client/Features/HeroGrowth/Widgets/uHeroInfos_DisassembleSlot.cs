using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;

/// <summary>A hero who is to be taken apart, with what he may yield and how likely. The first of those who yield the same tells it for
/// all of them. A tap takes him back.</summary>
public class uHeroInfos_DisassembleSlot : CardHolder
{
    public const float Foot = 32;

    [Ui] private YieldAmount skillStoneObj_, heroPotentialObj_;
    [Ui] private SceneObject yield_;
    private const string ChanceColour = "#81789C";

    private readonly WindowEffects effects = new();
    private int index_;

    public long HoreId { get; private set; }

    /// <summary>How much of either he may give, and how likely.</summary>
    public (int Stones, float StoneRate, int Potential, float PotentialRate) Yield { get; private set; }

    public override Box Look() =>
        Place(
            Card(out iconTrans_).At(Alignment.UpperCenter, 0, 0, 1, 1),
            Row(Label("each").Hug(), Widget(out skillStoneObj_), Widget(out heroPotentialObj_))
                .Gap(10)
                .Center()
                .On("card")
                .At(Alignment.LowerLeft, 0, 0, 1, Foot)
                .As(out yield_)
        );

    /// <param name="size">Of his card.</param>
    /// <param name="width">Of what he tells; 0 if another one does.</param>
    /// <param name="from">Where that begins.</param>
    public void Stand(float size, float width, float from)
    {
        ((UIRect)iconTrans_).Hold(Alignment.UpperCenter, 0, 0, size, size);
        yield_.SetActive(width > 0 && (Yield.StoneRate > 0 || Yield.PotentialRate > 0));
        yield_.Rect.Hold(Alignment.LowerLeft, from, 0, width, Foot);
    }

    public bool Init(int index, long heroId)
    {
        (index_, HoreId) = (index, heroId);
        effects.Clear();
        if (HeroLogic.instance.GetHero(heroId) is not { } hero) return false;
        itemSlot.ShowMaterial(hero);
        Yield = YieldOf(heroId);
        skillStoneObj_.Show(ItemCode.SkillStone, AmountText(Yield.Stones, Yield.StoneRate));
        heroPotentialObj_.Show(ItemCode.HeroPotential, AmountText(Yield.Potential, Yield.PotentialRate));
        return true;
    }

    public static (int Stones, float StoneRate, int Potential, float PotentialRate) YieldOf(long heroId)
    {
        int stones = HeroHelper.GetHeroDisassembleResult(heroId, out float stoneRate);
        int potential = HeroHelper.GetHeroDisassembleGainHeroPotential(heroId, out float potentialRate);
        return (stones, stoneRate, potential, potentialRate);
    }

    public override void OnClick() => HeroInfoNotify.OnSelectMaterialHeroSlot(HoreId);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<ShowHeroDisassembleSlotEffect>(message =>
        {
            if (message.slotIndex == index_)
                effects.Play(eEffectTag.HeroDisassembleMainUISlot, iconTrans_);
        });
    }

    protected override void OnDisabled()
    {
        effects.Clear();
        base.OnDisabled();
    }

    private static string? AmountText(int amount, float rate)
    {
        if (rate <= 0) return null;
        string chance = Texts.Percent.With((int)(rate * 100));
        return $"{Utill.GetNumericString(amount)} <size={(int)Letters.Small}><color={ChanceColour}>{chance}</color></size>";
    }
}
