using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;

/// <summary>A hero who is to be taken apart, with what he may yield and how likely. A tap takes him back.</summary>
public class uHeroInfos_DisassembleSlot : CardHolder
{
    /// <summary>Twelve fit in one row when they tell nothing.</summary>
    public const float Size = 52;

    [Ui] private SmallAmount skillStoneObj_, heroPotentialObj_;
    [Ui] private SceneObject yield_;
    private const string Sure = "#9C92C8", Doubtful = "#FFC46A";

    private readonly WindowEffects effects = new();
    private int index_;

    public long HoreId { get; private set; }

    public override Box Look() =>
        Column(
                Card(out iconTrans_, Size),
                Column(Widget(out skillStoneObj_), Widget(out heroPotentialObj_)).Flush().On("glass").Center().As(out yield_).Hidden()
            )
            .Flush()
            .Center();

    public void TellYield(bool isOn) => yield_.SetActive(isOn);

    public bool Init(int index, long heroId)
    {
        (index_, HoreId) = (index, heroId);
        effects.Clear();
        if (HeroLogic.instance.GetHero(heroId) is not { } hero) return false;
        itemSlot.ShowMaterial(hero);
        skillStoneObj_.Show(ItemCode.SkillStone, Yield(HeroHelper.GetHeroDisassembleResult(heroId, out float rate), rate));
        heroPotentialObj_.Show(ItemCode.HeroPotential, Yield(HeroHelper.GetHeroDisassembleGainHeroPotential(heroId, out rate), rate));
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

    private static string? Yield(int amount, float rate) =>
        rate > 0
            ? $"{Utill.GetNumericString(amount)} <color={(rate < 1 ? Doubtful : Sure)}>{Texts.Percent.With((int)(rate * 100))}</color>"
            : null;
}
