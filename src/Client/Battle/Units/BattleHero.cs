using Host;

[Pending("heroes in battle")]
public class BattleHero : ZORBattleObject
{
    /// <summary>What the ring below a hero shows.</summary>
    public enum eGridRingStatus { Normal, ActiveReady, UltimateReady, All, Hide }
}
