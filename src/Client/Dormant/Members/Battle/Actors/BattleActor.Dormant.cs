/*
 * Forces an action by its id and lists the statuses as text, in the order of their StatusType
 * numbers from 0 up.
 */
using System.Globalization;
using Qel.Shared;

namespace BattleSystem;

public partial class BattleActor
{
    public void Sequence_ForceAction(int id) => PostAction(id, force: true);
    public IBattleObject BattleObject => Agent;

    public List<string> GetStatusList() =>
        [
            .. Enumerable
                .Range(0, BattleObjectStatus.Count)
                .Select(type => BattleStatus[(StatusType)type].ToString(CultureInfo.InvariantCulture)),
        ];
}
