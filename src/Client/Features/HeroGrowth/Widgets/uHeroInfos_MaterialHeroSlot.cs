using Host;
using QelNotify.Lobby;
using eEffectTag = GlintManager.eEffectTag;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;

/// <summary>A hero who may be spent. A tap only announces itself: the open screen decides.</summary>
[Template("uis/kor/lobby/heroinfos_materialheroslot")]
public partial class uHeroInfos_MaterialHeroSlot : CardHolder
{
    public const int PreviewStars = 4;

    /// <summary>The size in a list; other places say how large their slots are.</summary>
    public const int Size = 96;

    private ZORGlint? glintMaterial_;

    public long HoreId { get; private set; }

    public override Box Look() => Kit.Card(out iconTrans_, Size);

    /// <param name="useEffect">Marks him while he is chosen.</param>
    public bool Init(long heroId, bool useEffect)
    {
        HoreId = 0;
        if (HeroLogic.instance.GetHero(heroId) is not { } hero) return false;
        HoreId = heroId;
        itemSlot.ShowMaterial(hero);
        SetUsable(true);
        itemSlot.SetLimitDesc(HeroHelper.GetUnusableText(HeroHelper.CheckUnusable(heroId)));
        bool chosen = useEffect && HeroLogic.instance.IsExistMaterialHeroList(heroId);
        Mark(chosen);
        if (chosen) SetMaterialEffect();
        return true;
    }

    /// <summary>A unit as it would be gained.</summary>
    public bool InitUnit(int unitId)
    {
        HoreId = 0;
        if (Qel.Objects.Hero.MakeHero(0, UnitTable.table_.FindData(unitId), PreviewStars, false) is not { } hero) return false;
        itemSlot.ShowGrowing(hero);
        SetUsable(true);
        Mark(false);
        return true;
    }

    public void SetEmptyHeroSlot(int tier, int star)
    {
        HoreId = 0;
        itemSlot.SetHeroReset();
        itemSlot.SetNonePortrait();
        itemSlot.SetBattleTypeObject(false);
        itemSlot.SetTier(tier, false);
        itemSlot.SetStars(star);
        itemSlot.SetSeal(false);
        itemSlot.SetLevelTextObject(false);
        Mark(false);
    }

    /// <summary>The hero, or an empty place where there is none.</summary>
    public void Show(long heroId, int emptyStars = 0)
    {
        if (!Init(heroId, false)) SetEmptyHeroSlot(0, emptyStars);
    }

    /// <summary>The hero, or faintly who belongs there.</summary>
    public void ShowHeroOrPlaceholder(long heroId, int unit)
    {
        if (Init(heroId, false) || !InitUnit(unit)) return;
        itemSlot.SetStars(0);
        itemSlot.SetLevelTextObject(false);
        SetUsable(false);
    }

    public void SetUsable(bool usable) => itemSlot.SetEnable(usable);

    public void SetMaterialEffect() =>
        itemSlot.SetEffect(Qel.Scene.SceneManager.instance is { current: eScene.battle }
            ? eEffectTag.BattleResultRewardSelectBattle : eEffectTag.BattleResultRewardSelect, ref glintMaterial_);

    public override void OnClick()
    {
        if (HoreId > 0 && !Qel.Logics.Party.instance.IsExistHero(HoreId, true)) HeroInfoNotify.OnSelectMaterialHeroSlot(HoreId);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<HeroInfoNotify>(OnHeroInfoNotify);
    }

    protected override void OnDisabled()
    {
        GlintManager.ClearGlint(ref glintMaterial_);
        base.OnDisabled();
    }

    private void Mark(bool chosen)
    {
        itemSlot.ShowChosen(chosen);
        GlintManager.ClearGlint(ref glintMaterial_);
    }

    private void OnHeroInfoNotify(HeroInfoNotify message)
    {
        if (HoreId == 0 || message.HeroId != HoreId && message.Notify != HeroInfoNotify.eNotify.UnregistMaterialAll) return;
        if (message.Notify == HeroInfoNotify.eNotify.RegistMaterialHeroSlot)
            Init(HoreId, true);
        else if (message.Notify is HeroInfoNotify.eNotify.UnregistMaterialHeroSlot or HeroInfoNotify.eNotify.UnregistMaterialAll)
            Mark(false);
    }
}
