using Host;
using Qel.Consts;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using Qel.View.Action;

/// <summary>Says who stands in the town: class, name, stars, level and power.</summary>
public partial class uTownHeroTag : Component
{
    private const int NoGear = -1;

    [Set] private SceneObject battleTypeParent_ = null!;
    [Set] private Image battleType_ = null!;
    [Set] private QelText title_ = null!;
    [Set] private QelText name_ = null!;
    [Set] private Image star_ = null!;
    [Set] private uGrid? transcendStarGrid_, limitTranscendStarGrid_;
    [Set] private SceneObject? transcendStarObj_, limitTranscendStarObj_;
    [Set] private QelText level_ = null!;
    [Set] private QelText battlePoint_ = null!;
    [Set] private Transform fxPos_ = null!;

    private readonly List<SceneObject> transcendStarList_ = [], limitTranscendStarList_ = [];
    private bool isHero_ = true;
    private int sortingOrder_;

    public new long Id { get; private set; }

    private bool HasStars =>
        transcendStarGrid_ != null && transcendStarObj_ != null && limitTranscendStarGrid_ != null && limitTranscendStarObj_ != null;

    protected override void OnCreated()
    {
        if (!HasStars || transcendStarList_.Count > 0 || limitTranscendStarList_.Count > 0) return;
        Fill(transcendStarList_, transcendStarObj_!, transcendStarGrid_!);
        Fill(limitTranscendStarList_, limitTranscendStarObj_!, limitTranscendStarGrid_!);
    }

    private static void Fill(List<SceneObject> stars, SceneObject first, uGrid grid)
    {
        stars.Add(first);
        while (stars.Count < HeroConst.MaxEvolve) stars.Add(first.Copy(grid.SceneObject));
        foreach (var star in stars) star.SetActive(false);
    }

    public void SetSortingOrder(int order) => sortingOrder_ = order;

    public void SetHero(long id)
    {
        (Id, isHero_) = (id, true);
        if (Qel.Logics.Hero.instance.GetHero(id) is not { UnitTable: { } unit } hero) return;
        battleTypeParent_.SetActive(true);
        battleType_.Sprite = CommonSprites.GetCardBattleType(unit.BattleType);
        battleType_.Enabled = battleType_.Sprite is not null;
        Write(hero.GetTitle(), hero.GetName(), hero.Level, hero.GetBattlePoint());
        SetEvolve(hero.Evolve);
        SetTranscend(hero.Upgrade);
    }

    public void SetSpirit(long id)
    {
        (Id, isHero_) = (id, false);
        if (Qel.Logics.Spirit.instance.GetSpirit(id) is not { } spirit) return;
        battleTypeParent_.SetActive(false);
        Write(spirit.GetTitle(), spirit.GetName(), spirit.Level, spirit.GetBattlePoint());
        SetEvolve(spirit.Evolve);
        SetTranscend(0);
    }

    private void Write(string title, string name, int level, float power)
    {
        title_.text = title;
        name_.text = name;
        level_.text = level.ToString();
        // Without a value there is nothing to say.
        battlePoint_.text = power > 0 ? Utill.GetNumericString(power) : "";
    }

    private void SetEvolve(int count) => star_.Rect.Width = (star_.Sprite?.Size.X ?? 0) * count;

    private void SetTranscend(int step)
    {
        if (!HasStars || transcendStarList_.Count == 0 || limitTranscendStarList_.Count == 0) return;
        for (int i = 0; i < transcendStarList_.Count; i++) transcendStarList_[i].SetActive(i < step);
        for (int i = 0; i < limitTranscendStarList_.Count; i++) limitTranscendStarList_[i].SetActive(i < step - HeroConst.MaxEvolve);
    }

    public void ShowEffects() =>
        GlintManager.GetGlintOnSortingOrder(true, GlintManager.eEffectTag.Lobby_Hero_3, sortingOrder_ + 8, fxPos_, out _, true);

    public void OnShowInfo()
    {
        var scenes = SceneManager.instance!;
        if (isHero_) scenes.ChangeView(eMainViewType.HeroInfoView, new HeroInfo.HeroInfoProperty(Id, NoGear));
        else scenes.ChangeView(eMainViewType.SpiritInfoView, new SpiritInfo.SpiritInfoProperty(Id));
    }

    protected override void OnDestroyed()
    {
        foreach (var star in transcendStarList_.Skip(1).Concat(limitTranscendStarList_.Skip(1))) Destroy(star);
        transcendStarList_.Clear();
        limitTranscendStarList_.Clear();
    }
}
