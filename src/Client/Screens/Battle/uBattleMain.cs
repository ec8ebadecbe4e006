using Host;

[Template("uis/kor/battle/battleui", Frame.Bare)]
[Pending("the battle screen")]
public class uBattleMain : UIBase
{
    public enum eUIAnimationType { AllShow, AllHide, Max }

    public (float ClearTime, float DungeonTime) StageTimer => default;
    public uBossHPBar BossHPBar => SceneObject.GetOrAddComponent<uBossHPBar>();
    public uBattleWorldRaid BattleWorldRaid => SceneObject.GetOrAddComponent<uBattleWorldRaid>();

    [Pending("the battle screen")]
    public void PlayAnimation(eUIAnimationType type) => Pending.Note();

    [Pending("the battle screen")]
    public void SetHeroesInfo() => Pending.Note();

    [Pending("the battle screen")]
    public void SetSpiritInfo() => Pending.Note();

    [Pending("the battle screen")]
    public void SetStageProgress() => Pending.Note();

    [Pending("the time limit of a battle")]
    public void ResetStageTimer() => Pending.Note();

    [Pending("the battle screen")]
    public void OnShowBossHPBar(float waitTime, float maxHpRate) => Pending.Note();

    [Pending("the button for fast battles")]
    public void InitSpeedButton() => Pending.Note();

    [Pending("the battle screen")]
    public void OnHideBossHPBar() => Pending.Note();
}
