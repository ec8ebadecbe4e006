/// <summary>How the player stands in the world raid.</summary>
public class WorldRaidMyInfo
{
    public int ranking_;
    public long seasonScore_;
    public bool isReward_; // a season's reward waits
}
