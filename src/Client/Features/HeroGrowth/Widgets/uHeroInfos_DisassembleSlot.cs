using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;

/// <summary>A hero who is to be taken apart, with what he may yield and how likely. Neighbours who yield the same tell it together.
/// A tap takes him back.</summary>
public class uHeroInfos_DisassembleSlot : CardHolder
{
    public const float Size = 78, Foot = 38, Apart = 6;

    [Ui] private SmallAmount skillStoneObj_, heroPotentialObj_;
    [Ui] private ItemAmount sharedStone_, sharedPotential_;
    [Ui] private SceneObject yield_, alone_, shared_;
    private const string Sure = "#6E5FA8", Doubtful = "#A04A08";

    private readonly WindowEffects effects = new();
    private int index_;

    public long HoreId { get; private set; }

    /// <summary>How much of either he may give, and how likely.</summary>
    public (int Stones, float StoneRate, int Potential, float PotentialRate) Yield { get; private set; }

    public override Box Look() =>
        Place(
            Card(out iconTrans_, Size).At(Alignment.UpperCenter, 0, 0, Size, Size),
            Layers(
                    Column(Widget(out skillStoneObj_), Widget(out heroPotentialObj_)).Flush().Center().As(out alone_),
                    Row(Widget(out sharedStone_), Widget(out sharedPotential_)).Gap(12).Center().As(out shared_)
                )
                .On("card")
                .At(Alignment.LowerLeft, 0, 0, Size, Foot)
                .As(out yield_)
        );

    /// <param name="share">For how many heroes he tells it, from himself to the right; 0 if another one does.</param>
    /// <param name="width">Of one of them.</param>
    public void TellYield(int share, float width)
    {
        yield_.SetActive(share > 0);
        alone_.SetActive(share == 1);
        shared_.SetActive(share > 1);
        yield_.Rect.Hold(Alignment.LowerLeft, 0, 0, Math.Max(1, share) * (width + Apart) - Apart, Foot);
    }

    public bool Init(int index, long heroId)
    {
        (index_, HoreId) = (index, heroId);
        effects.Clear();
        if (HeroLogic.instance.GetHero(heroId) is not { } hero) return false;
        itemSlot.ShowMaterial(hero);
        // What he is good for no longer matters, and leaves his face free.
        itemSlot.SetHeroBattleType(BattleType.None);
        itemSlot.SetRankObject(false);
        int stones = HeroHelper.GetHeroDisassembleResult(heroId, out float stoneRate);
        int potential = HeroHelper.GetHeroDisassembleGainHeroPotential(heroId, out float potentialRate);
        Yield = (stones, stoneRate, potential, potentialRate);
        var (stoneText, potentialText) = (Told(stones, stoneRate), Told(potential, potentialRate));
        skillStoneObj_.Show(ItemCode.SkillStone, stoneText);
        sharedStone_.Show(ItemCode.SkillStone, stoneText);
        heroPotentialObj_.Show(ItemCode.HeroPotential, potentialText);
        sharedPotential_.Show(ItemCode.HeroPotential, potentialText);
        return true;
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

    private static string? Told(int amount, float rate) =>
        rate > 0
            ? $"{Utill.GetNumericString(amount)} <color={(rate < 1 ? Doubtful : Sure)}>{Texts.Percent.With((int)(rate * 100))}</color>"
            : null;
}
