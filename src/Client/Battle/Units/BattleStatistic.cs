/// <summary>What one hero did and took in a battle.</summary>
public partial class BattleStatistic(long ownerId, long heroId, int unit, int skin)
{
    public enum Type { GivenDamage, Damaged, Heal, End }

    private readonly long[] values_ = new long[(int)Type.End];

    public long OwnerID { get; private set; } = ownerId;
    public long HeroID { get; private set; } = heroId;
    public int Skin => skin;
    public int Unit { get; set; } = unit;

    public long this[Type type]
    {
        get => (uint)type < values_.Length ? values_[(int)type] : 0;
        set
        {
            if ((uint)type < values_.Length) values_[(int)type] = value;
        }
    }

    public bool IsSameHero(long heroId) => HeroID == heroId;

    public void Clear()
    {
        OwnerID = HeroID = 0;
        Array.Clear(values_);
    }
}
