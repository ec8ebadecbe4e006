using System.Collections;
using System.Numerics;
using Host;
using Qel.Consts;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;
using Hero = Qel.Objects.Hero;
using HeroLogic = Qel.Logics.Hero;

/// <summary>The short show between the answer to a growth and its result: two cards or heroes fly together, or one lights up and
/// changes.</summary>
[Template("uis/kor/lobby/system_directing"), Window(eUIType.lobby_CombineDirection)]
public partial class uCombineDirection : UIBase, ILook
{
    public enum ContentsType { None, HeroCombine, EquipCombine, CostumeCombine }

    public enum GrowthType { Combine, Evolution, Transcend, Awake, LimitTranscend }

    private const float Spacing = 540, CardSize = 210, Size = 0.84f, RaysSize = 1500, HallLight = 0.8f;

    /// <summary>The height of the heroes' feet, of the middle of their pictures and of the light behind them.</summary>
    private const float Feet = -FaceOff.EyeHeight * FaceOff.Metre * Size, FigureHeight = Feet + FaceOffFighter.Middle * Size, LightY = 20;

    /// <summary>The plate at a hero's feet with what he has grown to.</summary>
    private const float AtFeet = -297, PlateWidth = 370, PlateHeight = 108;

    /// <summary>Shares of the show in which two only look at each other, and of their way on which they aren't light yet.</summary>
    private const float PauseShare = 0.5f, MergeShare = 0.35f;

    private const float startWaitTime_ = 1, playTime_ = 2, endWaitTime_ = 2;

    [Ui] private Transform targetTrans_, materialTrans_;
    [Set] private Image hall_ = null!;
    [Ui] private Image rays_, figure_, other_, pillar_, pool_, burst_;
    [Ui] private GrowthPlate plate_, otherPlate_;
    [Ui] private Button skip_;
    private uItemCard TargetItemSlot = null!, MaterialItemSlot = null!;
    private readonly WindowEffects effects = new();
    private CombineEvolutionDirectionInfo info = new();

    /// <summary>What applies the answer; none once it has run.</summary>
    private Action? callback_;

    // Over the currencies too.
    public uCombineDirection() => layer_ = eUILayer.layer4;

    Box ILook.Look()
    {
        var hall = Box.Backdrop("hall").AddComponent<CoverImage>();
        hall_ = hall;
        Box.Backdrop("ground").AddComponent<Image>().Color = Theme.Ink;
        var stage = Place(
            Light(out pillar_, "particle/beam").At(Alignment.MiddleCenter, 0, 60, 420, 1000),
            Light(out rays_, "particle/rays").At(Alignment.MiddleCenter, 0, LightY, RaysSize, RaysSize),
            Radiance.At(0, LightY, 620),
            Light(out pool_, "particle/glow").At(Alignment.MiddleCenter, 0, Feet, 1100, 170),
            Figure(out other_),
            Figure(out figure_),
            Light(out burst_, "particle/glow").At(Alignment.MiddleCenter, 0, LightY, 700, 700),
            Widget(out otherPlate_).At(Alignment.MiddleCenter, 0, AtFeet, PlateWidth, PlateHeight),
            Widget(out plate_).At(Alignment.MiddleCenter, 0, AtFeet, PlateWidth, PlateHeight),
            Place(out materialTrans_).At(Alignment.MiddleCenter, 0, 0, CardSize, CardSize),
            Place(out targetTrans_).At(Alignment.MiddleCenter, 0, 0, CardSize, CardSize),
            Row(Button(OnSkip, "GrowthStage.skip").Neutral().As(out skip_)).At(Alignment.UpperRight, -PageEdge, -24, 160, 56)
        );
        return stage;

        static Box Figure(out Image figure) => Picture(out figure, "none")
            .At(Alignment.MiddleCenter, 0, FigureHeight, FaceOffFighter.PictureWidth * Size, FaceOffFighter.PictureHeight * Size);

        static Box Light(out Image light, string particle)
        {
            var box = new Box("light").As(out light);
            (light.Sprite, light.Additive, light.RaycastTarget) = (particle, 1, false);
            return box;
        }
    }

    public override IEnumerator OnCreateUI(object? param)
    {
        TargetItemSlot = uItemCard.CreateUI(targetTrans_, uItemCard.Size.Small)!;
        MaterialItemSlot = uItemCard.CreateUI(materialTrans_, uItemCard.Size.Small)!;
        yield break;
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        Apply();
        info = param as CombineEvolutionDirectionInfo ?? new();
        callback_ = info.callback;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        bool combines = info.growthType == GrowthType.Combine;
        figure_.Enabled = other_.Enabled = false;
        Shine(info.growthType switch
        {
            GrowthType.Combine => Feat.Combined,
            GrowthType.Evolution => Feat.Star,
            GrowthType.Awake => Feat.Awakened,
            GrowthType.LimitTranscend => Feat.Beyond,
            _ => Feat.Transcended,
        });
        bool areHeroes = !combines || info.type == ContentsType.HeroCombine;
        TargetItemSlot.SceneObject.SetActive(!areHeroes);
        MaterialItemSlot.SceneObject.SetActive(!areHeroes);
        plate_.SceneObject.SetActive(areHeroes);
        otherPlate_.SceneObject.SetActive(areHeroes && combines);
        Spread(combines ? Spacing : 0);
        StartTask(combines ? CoCombineDirection() : CoEvolutionDirection());
    }

    /// <summary>However the show ends, the answer is applied.</summary>
    public override void OnHideUI()
    {
        StopAllTasks();
        effects.Clear();
        base.OnHideUI();
        Apply();
    }

    public override void OnDestroyUI() => Apply();
    public override eUIBackProcess OnProcessBackButton() => eUIBackProcess.done;

    public void OnSkip()
    {
        if (!skip_.Interactable) return;
        RefreshUIOfHeroGrowh.TempInstance.BroadCast();
        UIManager.CloseUI(this);
    }

    private void Apply()
    {
        var callback = callback_;
        callback_ = null;
        callback?.Invoke();
    }

    private IEnumerator CoCombineDirection()
    {
        bool areHeroes = info.type == ContentsType.HeroCombine;
        if (areHeroes)
        {
            ShowFigure(figure_, plate_, info.targetData);
            ShowFigure(other_, otherPlate_, info.materialData);
        }
        else
        {
            SetCombineInfo(TargetItemSlot, info.targetData);
            SetCombineInfo(MaterialItemSlot, info.materialData);
        }
        bool small = info.type == ContentsType.EquipCombine;
        effects.Play(
            small ? eEffectTag.CombineDirectionSlot_L : eEffectTag.CombineDirectionSlot_L_JPN,
            areHeroes ? figure_.Transform : TargetItemSlot.Transform
        );
        effects.Play(
            small ? eEffectTag.CombineDirectionSlot_R : eEffectTag.CombineDirectionSlot_R_JPN,
            areHeroes ? other_.Transform : MaterialItemSlot.Transform
        );
        yield return Begin(eUISound.HeroCombine);
        for (float time = 0; time < playTime_; time += QelTime.DeltaTime)
        {
            float way = Math.Clamp((time / playTime_ - PauseShare) / (1 - PauseShare), 0, 1);
            // Cards rush together and then settle.
            Spread(Spacing * (areHeroes ? 1 - way * way * way : MathF.Pow(1 - time / playTime_, 4)));
            yield return null;
        }
        Spread(0);
        if (areHeroes) figure_.Enabled = other_.Enabled = false;
        yield return End();
    }

    private IEnumerator CoEvolutionDirection()
    {
        var hero = HeroLogic.instance.GetHero(info.targetData);
        if (hero is not null) ShowAsHeWas(hero);
        var effect = info.growthType != GrowthType.LimitTranscend ? eEffectTag.EvolutionDirectionSlot
            : info.isSuccess ? eEffectTag.LimitTranscendDirectionSlot : eEffectTag.LimitTranscendFailSlot;
        effects.Play(effect, targetTrans_);
        yield return Begin(info.isSuccess ? eUISound.HeroEvolveUp : eUISound.EvolutionLimit_Failed);
        RefreshUIOfHeroGrowh.TempInstance.BroadCast();
        if (hero is not null)
        {
            plate_.Show(hero);
            ShowWhole(figure_, hero, PictureKinds.Duellist.Of(hero.Skin));
        }
        yield return End();
    }

    private IEnumerator Begin(eUISound sound)
    {
        StartTask(Turn());
        skip_.Interactable = false;
        QelUISoundPlayer.PlaySound(sound, false);
        yield return new WaitForSecondsQelTime(startWaitTime_ / 2);
        skip_.Interactable = true;
        yield return new WaitForSecondsQelTime(startWaitTime_ / 2);
    }

    private IEnumerator End()
    {
        yield return new WaitForSecondsQelTime(endWaitTime_);
        UIManager.CloseUI(this);
    }

    private IEnumerator Turn()
    {
        const float DegreesInASecond = 12;
        for (float angle = 0; ; angle += DegreesInASecond * QelTime.DeltaTime)
        {
            rays_.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, angle * Angles.Degree);
            yield return null;
        }
    }

    private void Spread(float distance)
    {
        TargetItemSlot.Transform.LocalPosition = new(-distance / 2, 0, 0);
        MaterialItemSlot.Transform.LocalPosition = new(distance / 2, 0, 0);
        // The two heroes look at each other.
        other_.Transform.LocalScale = new(-1, 1, 1);
        figure_.Transform.LocalPosition = new(-distance / 2, FigureHeight, 0);
        other_.Transform.LocalPosition = new(distance / 2, FigureHeight, 0);
        plate_.Transform.LocalPosition = new(-distance / 2, AtFeet, 0);
        otherPlate_.Transform.LocalPosition = new(distance / 2, AtFeet, 0);
        // The nearer they come, the more they are light.
        float near = info.growthType == GrowthType.Combine ? 1 - distance / Spacing : 0;
        float gone = Math.Clamp((near - MergeShare) / (1 - MergeShare), 0, 1);
        burst_.Transform.LocalScale = new(0.5f + 2.6f * near * near);
        figure_.Color = other_.Color = Color.White with { A = 1 - gone * gone };
        // Before one plate would cover the other.
        otherPlate_.Transform.LocalScale = new(distance < PlateWidth ? 0 : 1);
    }

    private void Shine(Feat deed)
    {
        Looks.ShowPlace(hall_, deed.Hall, HallLight, PictureKinds.HeroGround);
        hall_.Color *= Color.Lerp(Color.White, deed.Light, 0.4f);
        pillar_.Color = deed.Light with { A = 0.7f };
        rays_.Color = deed.Light with { A = 0.6f };
        pool_.Color = deed.Light with { A = 0.7f };
        burst_.Color = Color.Lerp(deed.Light, Color.White, 0.5f) with { A = 0.8f };
    }

    /// <summary>The hero has taken his step already.</summary>
    private void ShowAsHeWas(Hero hero)
    {
        var before = info.prevAwakeHero ?? hero;
        ShowWhole(figure_, before);
        if (info.growthType == GrowthType.Evolution)
            plate_.Show(hero, HeroConst.GetMaxLevel(hero.Evolve - 1, hero.Upgrade), hero.Evolve - 1, hero.Upgrade);
        else if (info.growthType != GrowthType.Awake && info.isSuccess) plate_.Show(hero, hero.Level, hero.Evolve, hero.Upgrade - 1);
        else plate_.Show(before);
    }

    private static void ShowFigure(Image figure, GrowthPlate plate, long heroId)
    {
        if (HeroLogic.instance.GetHero(heroId) is not { } hero) return;
        ShowWhole(figure, hero);
        plate.Show(hero);
    }

    private static void ShowWhole(Image figure, Hero hero, Sprite? picture = null)
    {
        Looks.Show(figure, picture ?? PictureKinds.Duellist.Of("called", hero.Skin));
        figure.Enabled = true;
    }

    private void SetCombineInfo(uItemCard card, long data)
    {
        switch (info.type)
        {
            case ContentsType.EquipCombine:
                uItemCardFunc.InitEquipItem(card, data);
                break;
            case ContentsType.CostumeCombine:
                var costume = ItemTable.GetData((int)ItemTable.GetData((int)data).TypeValue);
                uItemCardFunc.InitHero(card, UnitSkinTable.GetData((int)costume.TypeValue), false, costume.ItemTier);
                break;
        }
    }
}

/// <summary>Who takes a step, and how far he has come.</summary>
public class GrowthPlate : Component, ILook
{
    [Ui] private QelText title_, name_;
    [Ui] private HeroMarks marks_;

    Box ILook.Look() =>
        Column(Note(out title_).Center(), Heading(out name_).Center(), Row(Widget(out marks_).Hug()).Center())
            .Flush()
            .On("tooltip")
            .Pad(18, 8);

    public void Show(Hero hero) => Show(hero, hero.Level, hero.Evolve, hero.Upgrade);

    public void Show(Hero hero, int level, int stars, int upgrade)
    {
        (title_.text, name_.text) = (hero.GetTitle(), hero.GetName() + (hero.Rank > 0 ? $" +{hero.Rank}" : ""));
        marks_.Show(hero, level, stars, upgrade);
    }
}
