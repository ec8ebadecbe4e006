/*
 * Opens parts of the battle HUD to other code: hero panels, buttons, the combo panel and the flash
 * behind a gained item.
 */
using System.Numerics;
using Host;

public partial class uBattleMain
{
    public Vector3 GetGainItemPosition() => gainItemImage_.Position;
    private uBattleUltimateSkillComboInfo? ultimateSkillComboInfo_;
    public uBattleSpeedButton BattleSpeedButton => speedButton_;
    /// <summary>
    /// The field goes in by reference, so Panel can fill it.
    /// </summary>
    public uBattleUltimateSkillComboInfo UltimateSkillComboInfo => Panel(ref ultimateSkillComboInfo_, leftTop_);
    public void SetRoundProgress() => StageProgress.PassProgress();
    /// <summary>
    /// The index must be that of an existing panel.
    /// </summary>
    public void ChangeHeroInfo(int index, long heroId, Action? callback) => heroInfos_[index].ChangeHero(heroId, callback);
    public uBattleHero? GetBattleHeroUI(long heroId) => heroInfos_.Find(panel => panel.HeroId == heroId);

    private const float timeToGo_ = 0.66667f;
    private static readonly Color flashingGain = new(1, 1, 1, 0.8f);
    private StepTask? flash;

    public void PlayGainItemAnim()
    {
        // Stops an earlier flash, so that two tasks don't set the same colour.
        StopTask(flash);
        // The share rises from 0 at t = 0 to 1 at t = 0.5 and falls back to 0 at t = 1, so the
        // colour ends at rest.
        flash = StartTask(
            HudLooks.During(timeToGo_, t => gainItemImageBG_.Color = Color.Lerp(restingGain, flashingGain, 1 - MathF.Abs(2 * t - 1)))
        );
    }
}
