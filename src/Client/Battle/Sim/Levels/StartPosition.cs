/*
 * Gives the places of a party at the start of a battle. A user id is resolved to a player, whose
 * line counts choose the slots of the level's layout; each slot is then set around this mark and
 * moved to walkable ground if some is near. Without a layout the list is empty.
 */
using System.Numerics;
using Qel.Objects;

namespace BattleSystem.Component;

/// <summary>Where a party stands when the battle begins.</summary>
public class StartPosition : LevelComponentBase
{
    public const int ComponentId = ComponentIDs.StartPosition;
    public const string ComponentName = "StartPosition";
    private const string NoPlayer = "Cannot find user's player info in Logics.Battle";

    private Vector3[] positions_ = [];

    public override int GetId() => ComponentId;
    public override string GetName() => ComponentName;

    public List<Vector3> GetPositions(long userId)
    {
        var battle = Qel.Logics.Battle.instance;
        // Only the user's own missing entry is rebuilt; the lookup below must therefore run again.
        // Another user's stays null.
        if (battle.GetPlayerInfo(userId) == null && userId == Qel.Logics.User.MyId)
        {
            QelDebug.LogError(NoPlayer);
            battle.ClearPlayerData();
            battle.AddMyInfo();
        }
        return GetPositions(battle.GetPlayerInfo(userId));
    }

    /// <summary>One place for each slot of the player's formation, the spirit's last.</summary>
    public List<Vector3> GetPositions(BattlePlayer? player)
    {
        if (player == null) QelDebug.LogError(NoPlayer);
        // A null player counts as 0, 0, 0, and the layout is still asked.
        var (front, middle, back) = Formations.LinesOf(player);
        Reposition(front, middle, back);
        return [.. positions_.Select(slot => Formations.OnGround(Transform.Position + Transform.Direction(slot)))];
    }

    public void Reposition(int front, int middle, int back) => positions_ = Formations.Slots(front, middle, back);
}
