using System.Collections;
using System.Numerics;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using QelNotify.Battle;
using static Kit;

/// <summary>Says beside the finger why a skill can't be used in battle, and goes by itself.</summary>
[Template("uis/kor/battle/unlock_skilltooltip"), Window(eUIType.battle_UnlockSkillTooltip)]
public partial class uUnlockSkillTooltip : UIBase, ILook
{
    private const int kFingerSize = 0;
    private const int SealedText = 1685;
    private const float Around = 50, Sign = 64, Height = 112, Beyond = 40;

    /// <summary>Above the finger, and above what its hero shows beside the button.</summary>
    private const float Lift = 92;

    [Ui] private CanvasGroup canvasGroup_;
    [Ui] private QelText skill_, unlockText_;
    [Ui] private Image sign_;
    [Ui] private List<Image> stars_;
    [Ui] private SceneObject starRow_;
    [Ui] private UIRect selfRectTrans_;
    [Ui] private SceneObject leftAnchor_;
    [Ui] private SceneObject rightAnchor_;
    [Set] private float waitTime_ = 1;
    [Set] private float fadeTime_ = 0.5f;

    private bool isShow_;

    public Vector3 OffSet { get; private set; }

    public static void Show(ZORBattleObject? battleObject, int skillIndex) =>
        UIManager.OpenUI<uUnlockSkillTooltip>(
            eUIType.battle_UnlockSkillTooltip,
            window =>
            {
                if (window != null)
                    window.Init(battleObject, skillIndex);
            }
        );

    public void Init(ZORBattleObject? battleObject, int skillIndex)
    {
        if (IsSealed && (battleObject == null || battleObject.SkillManager.UltimateSkill?.SkillIndex == skillIndex))
            Say(SealedText, 0, 0);
        else
        {
            int has = battleObject == null ? 0 : battleObject.Evolve;
            Say(Texts.SkillOpensAtStars, SkillHelper.GetSkillUnlockEvolve(battleObject, skillIndex), has);
        }
        var skill = SkillTable.GetData(skillIndex);
        skill_.SetLevelString(skill.SkillName);
        Icon?.GetIcon(skill.SkillIconFolder, skill.Picture(), sign_);
        Stop();
        FitWidth();
        StartTask(CoShow());
    }

    /// <param name="needed">Stars, of which the hero has some.</param>
    private void Say(int text, int needed, int has)
    {
        unlockText_.SetSystemString(text, needed);
        starRow_.SetActive(needed > 0);
        foreach (var (i, star) in stars_.Index())
            if (star.ShowIf(i < needed)) star.Sprite = StageStars.GetStarSprite(i < has);
    }

    private void FitWidth() =>
        selfRectTrans_.Width = MathF.Max(skill_.PreferredWidth, unlockText_.PreferredWidth) + Around + Sign + 16 - 2 * Beyond;

    /// <summary>Some floors forbid ultimates whatever the hero can do.</summary>
    private static bool IsSealed => Dungeon.instance.battleDungeonType_ == DungeonType.Infinity &&
        DungeonEntryRegulationTable.table_.FindData(Dungeon.instance.battleDungeonIndex_) is { SkillRestriction: true };

    private IEnumerator CoShow()
    {
        isShow_ = true;
        yield return Fade(0, 1);
        yield return new WaitSeconds(waitTime_);
        yield return Fade(1, 0);
        isShow_ = false;
        UIManager.CloseUI(this);
    }

    private IEnumerator Fade(float from, float to)
    {
        canvasGroup_.Alpha = from;
        for (float t = 0; t <= fadeTime_;)
        {
            t += Clock.Delta;
            canvasGroup_.Alpha = Ease.Evaluate(EaseType.Linear, from, to, MathF.Min(1, t / fadeTime_));
            yield return null;
        }
        canvasGroup_.Alpha = to;
    }

    private void Stop()
    {
        StopAllTasks();
        isShow_ = false;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        BattleHideUI.Regist(OnBattleHideUI);
    }

    public override void OnHideUI()
    {
        BattleHideUI.UnRegist(OnBattleHideUI);
        base.OnHideUI();
    }

    private void OnBattleHideUI(IMessenger message)
    {
        if (message is not BattleHideUI { isHideUI: true }) return;
        Stop();
        UIManager.CloseUI(this);
    }

    protected override void OnLateFrame()
    {
        if (!isShow_ || !selfRectTrans_.SceneObject.ActiveInHierarchy) return;
        isShow_ = false;
        var side = BesideTouch.Place(selfRectTrans_, kFingerSize, Beyond);
        OffSet = new(side.Offset, 0);
        leftAnchor_.SetActive(side.IsRight);
        rightAnchor_.SetActive(!side.IsRight);
    }

    Box ILook.Look()
    {
        var panel = Row(
                Picture(out sign_, size: Sign).Over(Picture("lock", 34), Alignment.LowerRight, inset: -8),
                Column(
                        Heading(out skill_).Tint(Theme.Gold),
                        Value(out unlockText_),
                        SummonWidgets.Stars(out stars_, 22).As(out starRow_))
                    .Flush()
                    .Left())
            .Gap(16)
            .OnTip()
            .Pad(24, 12);
        var look = Place(
                TooltipLooks.Above(panel, Lift, Beyond, out leftAnchor_, out rightAnchor_)
                    .As(out selfRectTrans_)
                    .At(Alignment.MiddleCenter, 0, 0, 340, Height + Lift))
            .As(out canvasGroup_);
        canvasGroup_.BlocksInput = false;
        return look;
    }
}
