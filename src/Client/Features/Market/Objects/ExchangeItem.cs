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

    public int upgrade, wStatus, wValue;
    public int randomStatus1, randomStatus2, randomStatus3, randomStatus4, randomStatus5;
    public int randomValue1, randomValue2, randomValue3, randomValue4, randomValue5;
    public DateTime RegTime { get; set; }

    /// <summary>As it is traded: sealed and without experience.</summary>
    public Shared.EquipItem ToEquipItem(long serial) => new()
    {
        Serial = serial, Id = itemId, Level = level, Upgrade = upgrade, WStatus = wStatus, WValue = wValue, Evolve = evolve,
        RandomStatus1 = randomStatus1, RandomStatus2 = randomStatus2, RandomStatus3 = randomStatus3, RandomStatus4 = randomStatus4,
        RandomStatus5 = randomStatus5, RandomValue1 = randomValue1, RandomValue2 = randomValue2, RandomValue3 = randomValue3,
        RandomValue4 = randomValue4, RandomValue5 = randomValue5, RegTime = RegTime, Seal = true,
    };
}
