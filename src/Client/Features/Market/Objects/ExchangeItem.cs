namespace Qel.Objects;

/// <summary>Something that is on sale, or could be.</summary>
public class ExchangeItem
{
    public eExchangeType type;
    public long regNum;
    public int itemId;
    public long data; // a hero's id or a gear's serial
    public int count;
    public int level;
    public int evolve;
    public int rank;
    public DateTime endTime;

    public DateTime RegTime { get; set; }
}
