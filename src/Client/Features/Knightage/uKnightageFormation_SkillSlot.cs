/*
 * Shows one skill of a line with its level, present value, next value and price, and lets the
 * player choose or raise it. Init ties the slot to a line and a skill; after that Refresh redraws
 * everything from the shared logic. Clicks and upgrades only change the logic or send a request,
 * and the slot redraws when one of the three messages it listens to arrives. Listening lasts from
 * OnEnabled to OnDisabled.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>A line skill. Up to the account level it is raised for gold, beyond it for rubies.</summary>
public class uKnightageFormation_SkillSlot : QelUIScenelet, ILook
{
    private const int AheadQuestion = 1338;
    private const float DefaultValue = 100, Height = 84;

    /// <summary>The ground of the chosen skill.</summary>
    private static readonly Color chosen = Color.Hex("FFE08C");

    [Ui] private Image icon_, ground_;
    [Ui] private Button upgrade_;
    [Ui] private QelText level_, current_Type_, current_Value_, next_Value_;
    [Ui] private PriceTag cost_;
    [Ui] private SceneObject upgradeButton_, maxUpgradeObj_, selected_;
    private readonly WindowEffects effects = new();
    private BattleArrayLine battleArrayLine_;
    private int skillIndex_;

    private static Qel.Logics.BattleArray Logic => Qel.Logics.BattleArray.instance;
    private int Level => Logic.GetBattleArraySkillLevel(skillIndex_);
    /// <summary>
    /// An equal level already counts as ahead, since the next step would pass the account: at
    /// account level 20, a skill at 19 goes to 20 for gold, but one at 20 needs rubies to reach 21.
    /// </summary>
    private bool IsAhead => Level >= Qel.Logics.User.instance.Level;

    Box ILook.Look() => Row(
            Picture(out icon_, size: 52),
            Column(
                    Row(Value(out current_Type_).Left(), Note(out level_)).Tight(),
                    Row(Value(out current_Value_).Tint(Theme.Gold), Note(out next_Value_)).Tight())
                .Flush()
                .Left(),
            Label(Texts.Max).As(out maxUpgradeObj_).Hidden(),
            CostButton(out cost_, OnUpgrade).Neutral().As(out upgrade_).As(out upgradeButton_))
        .On("card").As(out ground_).Pad(12, 6).Height(Height).OnClick(OnClick)
        .Covered(new Box("frame").On("selected").As(out selected_).Over(Picture("check", 30), Alignment.UpperLeft, inset: 2));

    public void Init(BattleArrayLine line, int skillIndex)
    {
        (battleArrayLine_, skillIndex_) = (line, skillIndex);
        SceneObject.SetActive(skillIndex > 0);
        Refresh();
    }

    public void OnClick()
    {
        // This sets the position in the logic only; the window puts the old one back on leaving
        // unless the choice is applied.
        Logic.SetApplySkillPos(battleArrayLine_, Logic.GetSkillPos(skillIndex_));
        KnightageFormationSkillSelect.TempInstance.skillIndex = skillIndex_;
        // The message reaches the other slots too, so the one chosen before drops its mark. The
        // index must be set before this, as the message instance is shared.
        KnightageFormationSkillSelect.TempInstance.BroadCast();
    }

    public void OnUpgrade()
    {
        // A lack of means is checked first, so the player is not asked to confirm a price that he
        // can't pay. The tag holds the price from the last Refresh.
        if (cost_.IsShort)
            ContentHelper.NeedMoreResources(IsAhead ? eResrouceType.Dia : eResrouceType.Gold);
        else if (!IsAhead)
            Logic.RequestSkillUpgrade(skillIndex_, false);
        else
            Dialog.Ask(AheadQuestion, () => Logic.RequestSkillUpgrade(skillIndex_, true));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<KnightageFormationSkillSelect>(_ => Refresh());
        Listen<KnightageFormationApplySkills>(_ => Refresh());
        Listen<KnightageFormationSkillLevelUp>(OnLevelUp);
    }

    protected override void OnDisabled()
    {
        ListenNoMore();
        effects.Clear();
        base.OnDisabled();
    }

    private void OnLevelUp(KnightageFormationSkillLevelUp message)
    {
        // Each listening slot gets this message, but only the one showing the raised skill may
        // redraw, sound and glow.
        if (message.skillIndex != skillIndex_) return;
        Refresh();
        QelUISoundPlayer.LoadAndPlaySound(eUISound.LearningBook_Record);
        effects.Play(eEffectTag.LearningBook_Record, icon_.Transform);
    }

    private void Refresh()
    {
        // Without a skill row or its first hit there is nothing to describe, so the slot keeps
        // what it showed before.
        if (SkillTable.table_.FindData(skillIndex_) is not { } skill || SkillHelper.GetSkillHitTable(skill.SkillHit01) is not { } hit)
            return;
        // A null price stands for the highest level and decides the rest below: no next value, the
        // label for the maximum and no button. Otherwise the cost is looked up by the present
        // level, not by the one to be reached.
        var price = Level >= KnightageRules.MaxLineSkillLevel ? null
            : Qel.Logics.Knightage.instance.GetKnightageCostTable(IsAhead ? ContentsType.Array_Prepay : ContentsType.Array_Normal, Level);
        icon_.Sprite = CommonSprites.GetFormationSkillImage(battleArrayLine_, hit.eStatusType);
        (level_.text, current_Type_.text) = (HeroHelper.GetLevelText(Level), Utill.GetOptionString(hit, AttackType.Attack));
        current_Value_.text = Utill.GetPlusValueStringText(hit, Level, DefaultValue);
        // At level 4 the present value is worked out for 4 and this one for 5, shown in brackets.
        next_Value_.text = price is null ? "" : $"(+{Utill.GetValueStringText(hit, Level + 1, DefaultValue)})";
        bool isChosen = Logic.GetExistApplySkill(skillIndex_);
        selected_.SetActive(isChosen);
        ground_.Color = isChosen ? chosen : Color.White;
        Theme.Dress(upgrade_, isChosen ? ButtonTone.Second : ButtonTone.Neutral);
        upgradeButton_.SetActive(price is not null);
        maxUpgradeObj_.SetActive(price is null);
        if (price is not null) cost_.Show(price.ItemIndex, price.ItemCount);
    }
}
