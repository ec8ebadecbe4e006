using System.Numerics;
using Host;
using Qel;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;

/// <summary>One potential skill for one slot: learn, raise, register, reset.</summary>
public class uHeroInfos_Potential_SkillInfo : CardHolder
{
    private const int CanGrowText = 11142, AtTopText = 11153, TranscendFirstText = 11156;
    private const int HereAlreadyText = 11178, ElsewhereText = 11164, RegisteredText = 11159, ChangedText = 11162, WasResetText = 11171;
    private const int ChangeTitle = 11160, ChangeQuestion = 11161, ResetTitle = 11169, ResetQuestion = 11170;
    private const int NeverRaisedText = 60110002, MostLevels = 10;
    private const float StepWidth = 49, Rise = 34, WayThickness = 6;
    private const int Stars = 26;

    private static readonly Color night = Color.Hex("131443"), dusk = Color.Hex("4C3C9E"), starlight = Color.Hex("DCE4FF");

    [Ui] private QelText skillName_, skillLevel_, skillDesc_, statusType_, curSkillValue_, nextSkillValue_, desc_;
    [Ui] private PotentialStep[] steps_;
    [Ui] private Image[] ways_;
    [Ui] private MaterialCards materials_;
    [Ui] private PriceTag getSkillCost_, skillUpCost_;
    [Ui] private SceneObject btnGetImpossible_, btnGetSkill_, btnMaxLevel_, btnUpgrade_;
    [Ui] private ToggleBG registLook_, getLook_, upgradeLook_;
    private PotentialSkill? shown;
    private int slotIndex_;

    private static HeroLogic Logic => HeroLogic.instance;
    private int Upgrade => Logic.GetHero(shown?.HeroId ?? 0)?.Upgrade ?? -1;

    public override Box Look() => Column(
        Row(
            Card(out iconTrans_, 72),
            Column(Heading(out skillName_), Note(out skillDesc_)).Flush().Left().Grow(),
            Heading(out skillLevel_),
            IconButton("back", OnClose)
        ),
        BeforeAfter(Label(out statusType_), out curSkillValue_, out nextSkillValue_),
        Branch().Grow(),
        Panel(
            Row(
                Widget(out materials_).Hug(),
                Note(out desc_).Grow(),
                Button(OnGetImpossible).Neutral().As(out btnGetImpossible_),
                CostButton(out getSkillCost_, OnGetSkill).Dimmable(out getLook_).As(out btnGetSkill_).Hidden(),
                Button(OnMaxLevel).Neutral().As(out btnMaxLevel_).Hidden(),
                CostButton(out skillUpCost_, OnUpgrade).Dimmable(out upgradeLook_).As(out btnUpgrade_).Hidden()
            )
        ),
        Row(Button(OnReset).Neutral().Grow(), Button(OnRegist).Dimmable(out registLook_).Grow())).Tight();

    /// <summary>All levels on a way up through the night sky, golden as far as the hero has come.</summary>
    private Box Branch()
    {
        var steps = Several(out steps_, MostLevels);
        var ways = Several(out ways_, MostLevels - 1, static (out way, _) => new Box("way").As(out way));
        for (int i = 0; i < steps.Length; i++)
            steps[i].At(Alignment.MiddleCenter, At(i).X, At(i).Y, PotentialStep.Width, PotentialStep.Height);
        for (int i = 0; i < ways.Length; i++)
        {
            var (from, to) = (At(i), At(i + 1));
            var (middle, way) = ((from + to) / 2, to - from);
            ways[i].At(Alignment.MiddleCenter, middle.X, middle.Y + PotentialStep.NodeAbove, way.Length(), WayThickness);
            ways_[i].Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, MathF.Atan2(way.Y, way.X));
            ways_[i].RaycastTarget = false;
        }
        return Place([Sky(), .. ways, .. steps]).On("well");

        static Vector2 At(int step) =>
            new((step - (MostLevels - 1) / 2f) * StepWidth, Rise * MathF.Sin((step / (MostLevels - 1f) - 0.5f) * MathF.PI));
    }

    private static Box Sky()
    {
        var stars = new Box[Stars];
        for (int i = 0; i < Stars; i++)
        {
            // Spread evenly, but in no order.
            var at = new Vector2(0.03f + 0.94f * (i * 0.618f % 1), 0.05f + 0.9f * (i * 0.755f % 1));
            float size = 5 + i * 7 % 10;
            stars[i] = new Box("star").As(out Image star).At(at, size, size);
            (star.Sprite, star.Color, star.RaycastTarget) = ("particle/glow", starlight with { A = 0.35f + i % 3 * 0.2f }, false);
        }
        var sky = Place(stars).As(out Image ground).Inside(4, 4, 4, 4);
        (ground.Color, ground.LowerColor, ground.RaycastTarget) = (night, dusk, false);
        return sky;
    }

    public void Init(long heroId, int slotIndex, int tableIndex)
    {
        (shown, slotIndex_) = (PotentialSkill.Of(heroId, tableIndex), slotIndex);
        if (shown is null) QelDebug.LogError($"HeroPotentialityEffectTable is null! [ tableIndex : {tableIndex} ]");
        Refresh();
    }

    private void Refresh()
    {
        if (shown is not { } skill) return;
        int level = skill.IsLearned ? skill.Level : 0, threshold = PotentialRules.UpgradeToLearn(skill.Row);
        bool isAtTop = level >= PotentialRules.MaxLevel, isAllowed = Upgrade >= threshold;
        itemSlot.ShowSkill(skill.Skill);
        (skillName_.text, skillLevel_.text, statusType_.text) = (skill.Name, HeroHelper.GetLevelText(skill.Level), skill.StatName);
        skillDesc_.text = SkillHelper.GetSkillTooltip(Logic.GetHero(skill.HeroId), skill.Skill, skill.Level, 1);
        (curSkillValue_.text, nextSkillValue_.text) = (level > 0 ? skill.ValueAt(level) : "-", skill.ValueAt(isAtTop ? level : level + 1));
        desc_.text = isAllowed
            ? (
                isAtTop ? AtTopText
                : level > 0 ? CanGrowText
                : Texts.NotLearned
            ).zorSystemString()
            : TranscendFirstText.With(threshold);
        foreach (var (index, step) in steps_.Index()) step.Show(skill, index + 1, level);
        foreach (var (index, way) in ways_.Index()) way.Color = index + 1 < level ? Theme.Gold : Theme.Ink with { A = 0.7f };

        var price = isAtTop ? null : PotentialRules.Price(level);
        materials_.Show(price);
        registLook_.OnToggle(
            skill.IsLearned
                && PotentialRules.IsOpen(slotIndex_, Upgrade)
                && !Logic.IsRegistCurrentSlot(skill.HeroId, skill.Row.Index, slotIndex_)
        );
        btnGetImpossible_.SetActive(!isAllowed);
        btnGetSkill_.SetActive(isAllowed && level == 0);
        btnUpgrade_.SetActive(isAllowed && level > 0 && !isAtTop);
        btnMaxLevel_.SetActive(isAllowed && isAtTop);
        var cost = level == 0 ? getSkillCost_ : skillUpCost_;
        cost.Show(eResrouceType.Gold, MaterialCards.GoldOf(price));
        (level == 0 ? getLook_ : upgradeLook_).OnToggle(!cost.IsShort && !materials_.IsShort);
    }

    public void OnClose() => uHeroInfos_Potential_SkillSlot.Choose(0);
    public void OnMaxLevel() => Dialog.Note(AtTopText);
    public void OnGetImpossible() => Dialog.Note(desc_.text);
    public void OnGetSkill() => Raise(getSkillCost_, 1);
    public void OnUpgrade() => Raise(skillUpCost_, shown!.Level + 1);

    private void Raise(PriceTag price, int level)
    {
        if (price.IsShort)
            Dialog.Note(Texts.NoGold);
        else if (materials_.IsShort)
            Dialog.Note(Texts.FewMaterials);
        else
            Logic.RequestHeroPotentialitySkillUp(
                new()
                {
                    SkillIndex = shown!.Row.Effect,
                    HeroId = shown.HeroId,
                    Level = level,
                },
                isGetSkill: level == 1
            );
    }

    public void OnRegist()
    {
        if (shown is not { } skill || !CheckHeroUpgrade()) return;
        var data = new Qel.Objects.SkillLevelUpData { SkillIndex = skill.Row.Effect, HeroId = skill.HeroId, slotIndex = slotIndex_ + 1 };
        if (!skill.IsLearned)
            Dialog.Note(Texts.NotLearned);
        else if (skill.IsRegistered)
            Dialog.Note(
                Logic.IsRegistCurrentSlot(skill.HeroId, skill.Row.Index, slotIndex_) ? HereAlreadyText : ElsewhereText
            );
        else if (Logic.GetPotentialSlotRegistIndex(skill.HeroId, slotIndex_) == 0)
            Logic.RequestHeroPotentialityChange(data, false);
        else
            AskPrice(PotentialRules.ChangeCost, ChangeTitle, ChangeQuestion, () => Logic.RequestHeroPotentialityChange(data, true));
    }

    public void OnReset()
    {
        if (shown is not { } skill || !CheckHeroUpgrade()) return;
        if (!skill.IsLearned)
            Dialog.Note(Texts.NotLearned);
        else if (skill.Level <= 1)
            Dialog.Note(NeverRaisedText);
        else
            AskPrice(
                PotentialRules.ResetCost,
                ResetTitle,
                ResetQuestion,
                () => Logic.RequestHeroPotentialityReset(skill.HeroId, skill.Row.Effect)
            );
    }

    private bool CheckHeroUpgrade()
    {
        bool isOpen = PotentialRules.IsOpen(slotIndex_, Upgrade);
        if (!isOpen) Dialog.Note(Texts.PlaceOpensAtTranscend.With(slotIndex_ + 1));
        return isOpen;
    }

    private static void AskPrice(Cost cost, int title, int question, Action pay) =>
        Dialog.AskPrice(question, ItemHelper.GetResourceType(cost.Code), (int)cost.Count, () =>
        {
            if (ItemHelper.CheckEnoughResource(cost.Code, cost.Count)) pay();
            else Dialog.Note(Texts.NoRubies);
        }, title);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<ItemEvent>(_ => Refresh());
        Listen<UserInforefresh>(_ => Refresh());
        Listen<HeroPotentialEvent>(OnHeroPotentialEvent);
    }

    private void OnHeroPotentialEvent(HeroPotentialEvent message)
    {
        if (message.heroId != shown?.HeroId) return;
        if (message.type == HeroPotentialEvent.Type.ResetSkill) Dialog.Note(WasResetText);
        if (message is { type: HeroPotentialEvent.Type.RegistSkill, isChangeBattlePower: false })
            Dialog.Note(message.isChange ? ChangedText : RegisteredText);
        Refresh();
    }
}

/// <summary>A level of a potential and what it is worth there.</summary>
public class PotentialStep : Component, ILook
{
    public const float Width = 62, Height = 84, NodeAbove = 15;
    private const float Node = 42, Present = 1.5f, Halo = 26;

    private static readonly Sprite? gold = "panel/round-chosen", dark = "panel/round-off";

    [Ui] private QelText level_, value_;
    [Ui] private Image ground_, light_;
    [Ui] private Transform node_;

    Box ILook.Look()
    {
        var node = Place(
                HeroDais.Light(1).As(out light_).Inside(-Halo, -Halo, -Halo, -Halo),
                Place().On("round").As(out ground_).Inside(),
                Row(Value(out level_).Edged().Center()).Center().Inside()
            )
            .As(out node_);
        ground_.Type = ImageType.Simple;
        return Place(
            node.At(Alignment.UpperCenter, 0, -5, Node, Node),
            Row(Label(out value_).Sized(Letters.Small).Edged().Center()).Center().At(Alignment.LowerCenter, 0, 0, Width, 24)
        );
    }

    public void Show(PotentialSkill skill, int level, int reached)
    {
        SceneObject.SetActive(level <= PotentialRules.MaxLevel);
        (level_.text, value_.text) = (NumberTexts.Of(level), skill.ValueAt(level));
        bool isPresent = level == reached;
        light_.SceneObject.SetActive(isPresent);
        node_.LocalScale = new(isPresent ? Present : 1);
        ground_.Sprite = level <= reached ? gold : dark;
        level_.Color = level <= reached ? Color.White : Theme.Muted;
        value_.Color = isPresent ? Theme.Gold : level < reached ? Theme.Cream : Theme.Muted;
    }
}
