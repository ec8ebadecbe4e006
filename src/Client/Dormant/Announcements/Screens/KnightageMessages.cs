/*
 * Messages about formations and parties; the formation's type returns to None on reset, and a
 * finished spirit change carries no data.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

public class KnightageFormationChange : Messenger<KnightageFormationChange>
{
    public BattleArrayType type;

    protected override void OnReset() => type = BattleArrayType.None;
}

public class PartyChange : Messenger<PartyChange>
{
    public int partyIndex;
}

public class PartySpiritChangeComplete : Messenger<PartySpiritChangeComplete>;
