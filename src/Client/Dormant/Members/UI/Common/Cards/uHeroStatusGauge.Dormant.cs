public partial class uHeroStatusGauge
{
    /// <summary>
    /// Comes from the bar, not from the hero's own data.
    /// </summary>
    public float HpValue => hpBar_.Value;
}
