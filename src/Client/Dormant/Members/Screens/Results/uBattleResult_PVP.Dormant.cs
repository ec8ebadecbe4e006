public partial class uBattleResult_PVP
{
    /// <summary>No button leads here.</summary>
    public void SetMVP()
    {
        // The result shows only when ShowIf returns false, so the two exclude each other.
        result_.SetActive(!MVP_.ShowIf(true));
        // True for a win at round index 0; a missing closer or battle gives false.
        MVP_.Show(
            wonAtOnce: BattleSceneCloser.instance is { IsWin: true } && BattleSystem.BattleGame.Instance is { BattleInfo.roundIdx: 0 }
        );
    }
}
