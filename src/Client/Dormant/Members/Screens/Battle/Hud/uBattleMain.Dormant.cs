using System.Numerics;

public partial class uBattleMain
{
    public Vector3 GetGainItemPosition() => gainItemImage_.Position;
    private uBattleUltimateSkillComboInfo? ultimateSkillComboInfo_;
    public uBattleSpeedButton BattleSpeedButton => speedButton_;
    public uBattleUltimateSkillComboInfo UltimateSkillComboInfo => Panel(ref ultimateSkillComboInfo_, leftTop_);
    public void SetRoundProgress() => StageProgress.PassProgress();
    public void ChangeHeroInfo(int index, long heroId, Action? callback) => heroInfos_[index].ChangeHero(heroId, callback);
    public uBattleHero? GetBattleHeroUI(long heroId) => heroInfos_.Find(panel => panel.HeroId == heroId);
}
