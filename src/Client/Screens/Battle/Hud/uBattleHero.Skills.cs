using System.Collections;
using System.Numerics;
using Host;
using Qel.Events.ActiveSkill;
using QelNotify.Battle;

// Cool-downs, the ultimate's gauge, and the effects that say what can be used.
public partial class uBattleHero
{
    private const float GaugeTime = 0.3f;

    // Whoever becomes ready says so once; then his sign is small.
    private const float ReadyLeapTime = 0.45f, ReadyLeapGrowth = 0.45f, ReadySignTime = 2.2f, SmallSignScale = 0.84f;

    // Buttons are small until they are ready; then they pulse, and their heroes look further out.
    private const float ChargingScale = 0.88f, PulseSpeed = 4, PulseGrowth = 0.035f, ReadyLift = 9, LiftSpeed = 10;

    // The least share of a charge whose loss is shown, and for how long.
    private const float LeastChargeLoss = 0.05f, ChargeLossTime = 0.9f, StreamTime = 0.7f;

    private static readonly string[] lastSecond = [.. Enumerable.Range(0, 11).Select(static tenths => (tenths / 10f).ToString("0.0"))];

    private readonly HudEffect reserveSkillEffect_ = new(GlintManager.eEffectTag.BattleSkillReserve);
    private readonly HudEffect chainChanceEffect_ = new(GlintManager.eEffectTag.BattleChainChance);
    private float oldTargetValue_, targetValue_, gaugeProgress = 1, readyFor, chargeLoss, lifted;
    private bool waitsForClick, hasChainChance;

    public bool IsReadyUltimate => buttons_[Ultimate].IsReady;

    private bool ShowsEffects => !isHideUI_ && IsActiveAndEnabled;

    /// <summary>The gauge always heads for the latest value.</summary>
    public void UpdateUltimateGuageProgress(int updatePoint, bool isImmediate)
    {
        if (Unit is { IsDead: true } || buttons_[Ultimate].IsLocked) return;
        float target = Math.Clamp(updatePoint / (float)Qel.Consts.SkillConst.MaxSP, 0, 1);
        if (target == targetValue_) return;
        if (!isUsingUltimateSkill_ && target < targetValue_ - LeastChargeLoss)
        {
            chargeLoss = 1;
            if (ShowsEffects && LeadingAct.By is { } thief && thief.IsTeam(BattleSystem.BattleActor.Team.Enemy))
                StartTask(StreamTo(thief));
        }
        (oldTargetValue_, targetValue_, gaugeProgress) = (isImmediate ? target : progressBarUltimate_.Fill, target, 0);
        if (target < 1) SetUltimateReady(false);
    }

    public void AllEffectDeactive()
    {
        foreach (var button in buttons_) button.HideEffects();
        reserveSkillEffect_.Hide();
        chainChanceEffect_.Hide();
    }

    private void MoveUltimateGauge()
    {
        if (gaugeProgress >= 1) return;
        gaugeProgress = oldTargetValue_ == targetValue_ ? 1 : MathF.Min(1, gaugeProgress + QelTime.DeltaTime / GaugeTime);
        buttons_[Ultimate].ShowCharge(float.Lerp(oldTargetValue_, targetValue_, gaugeProgress));
        if (gaugeProgress < 1 || targetValue_ < 1) return;
        SetUltimateReady(true);
        if (!isHideUI_) QelUISoundPlayer.PlaySound(eUISound.UltimateSkill_Ready, false);
    }

    // What he had gathered flies to whoever takes it.
    private IEnumerator StreamTo(ZORBattleObject thief)
    {
        string stream = StrokeEffects.Named(StrokeEffects.Siphon, "white");
        var screen = UIManager.GetUI(eUIType.battle_mainUI);
        GlintManager.GetGlintOnTheUI(stream, screen, buttons_[Ultimate].EffectPosition, out var shown, show: false);
        if (shown == null || screen == null) yield break;
        shown.Glint.ChanageSortingOrder("UI", screen.SortingOrder + 2);
        shown.Glint.SetGravityTarget(BattleOverlays.PointAt(thief));
        shown.Glint.Active();
        yield return new WaitSeconds(StreamTime);
        GlintManager.ClearGlint(ref shown);
    }

    private void ShowLossOfCharge()
    {
        if (chargeLoss <= 0) return;
        chargeLoss = MathF.Max(0, chargeLoss - QelTime.DeltaTime / ChargeLossTime);
        buttons_[Ultimate].ShowChargeLoss(chargeLoss);
    }

    private void ShowReadiness()
    {
        lifted = float.Lerp(lifted, IsReadyUltimate ? 1 : 0, MathF.Min(1, LiftSpeed * QelTime.DeltaTime));
        well_.SceneObject.At(Alignment.UpperLeft, FaceAside, -FaceOut - ReadyLift * lifted, Face, Face);
        buttons_[Ultimate].Transform.LocalScale = new(IsReadyUltimate ? 1 : ChargingScale);
        if (!IsReadyUltimate) return;
        bool wasNew = readyFor < ReadySignTime;
        readyFor += QelTime.DeltaTime;
        float leap = MathF.Sin(MathF.PI * MathF.Min(1, readyFor / ReadyLeapTime));
        readyMark_.Transform.LocalScale = Vector3.One * (readyFor < ReadySignTime ? 1 + ReadyLeapGrowth * leap : SmallSignScale);
        if (waitsForClick)
            buttons_[Ultimate].Transform.LocalScale = new(1 + PulseGrowth * (1 + MathF.Sin((float)Clock.Time * PulseSpeed)));
        if (wasNew && readyFor >= ReadySignTime) SetReserveSkillEffect();
    }

    // Nothing calls for a click that the hero doesn't wait for, or that does nothing now.
    private void CallForClicks()
    {
        var automatic = BattleSystem.BattleGame.Instance is { } game ? game.SkillSystem.AutoLevel : SkillSystem.SkillAutoLevel.None;
        bool changed = false;
        foreach (var (index, button) in buttons_.Index())
        {
            bool waits = automatic < (index == Ultimate ? SkillSystem.SkillAutoLevel.Full : SkillSystem.SkillAutoLevel.Semi);
            bool glows = waits && button.Interactable;
            if (index == Ultimate) waitsForClick = glows;
            changed |= button.Glows != glows;
            button.Glows = glows;
        }
        if (changed) SetReserveSkillEffect();
    }

    private void SetUltimateReady(bool isReady)
    {
        if (isReady && !IsReadyUltimate) readyFor = 0;
        buttons_[Ultimate].SetReady(isReady);
        readyMark_.SetActive(isReady);
        readyEdge_.Show(isReady);
        if (isReady) readyMark_.OverEffects();
        if (isReady) SetReserveSkillEffect();
        else SetSkillChainChance(false);
    }

    private void ClearSkills()
    {
        oldTargetValue_ = 0;
        targetValue_ = 0;
        gaugeProgress = 1;
        buttons_[Ultimate].ShowCharge(0);
        SetUltimateReady(false);
        for (int i = 1; i < buttons_.Length; i++)
        {
            buttons_[i].ShowCooling(0, "");
            buttons_[i].Interactable = false;
        }
        AllEffectDeactive();
    }

    private void OnUltimateSkill()
    {
        Change(ref isUsingUltimateSkill_, true);
        UpdateUltimateGuageProgress(0, isImmediate: false);
        QelUISoundPlayer.PlaySound(eUISound.UltimateSkill_Execute, false);
        if (ShowsEffects) buttons_[Ultimate].PlayFireEffect();
    }

    private void OnActiveSkillEvent(ActiveSkillEvent message)
    {
        if (message.UniqueId != heroId_ || Unit is not { } hero || hero.GetLayer() != message.Layer) return;
        var skills = hero.SkillManager;
        int position = skills.GetActiveSkillPos(
            skills.GetSkillData(message.SkillIndex) is { RootSkillIndex: > 0 and var root } ? root : message.SkillIndex
        );
        if (position is not (0 or 1)) return;
        var button = buttons_[position + 1];
        switch (message.EventType)
        {
            case ActiveSkillEventType.ReadyActiveSkill:
                button.SetReady(true);
                SetReserveSkillEffect();
                SetSkillButtonState();
                break;
            case ActiveSkillEventType.ProgressActiveSkill when message.Rate < 1 && !button.IsLocked && !hero.IsDead:
                button.ShowCooling(
                    message.Rate,
                    position == 0 && message.LeftTime < 1
                        ? lastSecond[Math.Clamp((int)MathF.Round(message.LeftTime * 10), 0, 10)]
                        : ((int)message.LeftTime).ToString()
                );
                break;
            case ActiveSkillEventType.ExecuteActiveSkill:
                QelUISoundPlayer.PlaySound(eUISound.ActiveSkill_Execute, false);
                button.ShowCooling(0, "");
                if (ShowsEffects) button.PlayFireEffect();
                SetSkillButtonState();
                break;
        }
    }

    private void OnHideUI(BattleHideUI message)
    {
        isHideUI_ = message.isHideUI;
        if (isHideUI_) AllEffectDeactive();
        else SetReserveSkillEffect();
    }

    /// <summary>The skill that waits for its hero is marked; the others sparkle if they are ready.</summary>
    private void SetReserveSkillEffect()
    {
        if (!ShowsEffects || Unit is not { IsDead: false } hero) return;
        var skills = hero.SkillManager;
        var reserved = skills.UserReserveSkill is { } waiting ? skills.CheckChangeSkill(waiting) : null;
        SkillButton? marked = null;
        foreach (var (index, button) in buttons_.Index())
        {
            if (reserved is not null && SkillOf(hero, index) is { } own && skills.CheckChangeSkill(own)?.SkillIndex == reserved.SkillIndex)
                marked = button;
            button.ShowReadyEffect(marked != button && (index != Ultimate || readyFor < ReadySignTime));
        }
        if (marked != null) reserveSkillEffect_.Show(marked.EffectPosition);
        else reserveSkillEffect_.Hide();
    }

    private void OnSkillChainChance(SkillChainChance chance)
    {
        if (chance.userId != Qel.Logics.User.MyId) return;
        bool openedIt =
            Unit is { IsDead: false, SkillManager: var skills }
            && (
                skills.UltimateSkill?.SkillIndex == chance.skillIndex
                || skills.GetChangedUltimateSkill() is { Enabled: true } changed && changed.SkillIndex == chance.skillIndex
            );
        SetSkillChainChance(!chance.isForceDeActive && IsReadyUltimate && !openedIt);
    }

    private void SetSkillChainChance(bool isActive)
    {
        chainChanceEffect_.Show(buttons_[Ultimate].EffectPosition, isActive && ShowsEffects);
        hasChainChance = isActive;
        ShowWord();
    }

    private void ShowWord()
    {
        readyWord_.SetActive(!hasChainChance);
        skillChainChangeObj_.SetActive(hasChainChance);
    }
}
