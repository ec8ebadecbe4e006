/*
 * Carries choices made while arranging a battle formation: the line, the hero or spirit, and the
 * mode of the screen. There are no static senders, so whoever sends fills the fields and
 * broadcasts. A reset puts the line back to Front, which is also a real line, so a handler cannot
 * tell an unset line from a chosen one by its value.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify.Lobby;

public class BattleFormationLineInvenSlot : Messenger<BattleFormationLineInvenSlot>
{
    public bool isSelectInvenHero = true;
    public bool isSpirit;
    public List<BattleArrayLine> battleformationList = [];

    protected override void OnReset()
    {
        isSelectInvenHero = true;
        isSpirit = false;
        // Empties the same list instead of making a new one, so a handler that wants the lines
        // later has to copy them out. A list that the sender assigned is emptied too.
        battleformationList.Clear();
    }
}

public class BattleFormationLinePartySlot : Messenger<BattleFormationLinePartySlot>
{
    public bool isSpirit;
    public BattleArrayLine battleformation = BattleArrayLine.Front;

    protected override void OnReset()
    {
        isSpirit = false;
        battleformation = BattleArrayLine.Front;
    }
}

public class BattleFormationModeClear : Messenger<BattleFormationModeClear>;

public class BattleFormationSelectLineMode : Messenger<BattleFormationSelectLineMode>
{
    public bool isSpirit;
    public BattleArrayLine battleArrayLine;
    public bool isClear;

    protected override void OnReset()
    {
        isSpirit = false;
        battleArrayLine = BattleArrayLine.Front;
        isClear = false;
    }
}

public class ClickBattleFormationInvenSlot : Messenger<ClickBattleFormationInvenSlot>
{
    public long id;
    public bool isSpirit;

    protected override void OnReset()
    {
        id = 0;
        isSpirit = false;
    }
}

public class ClickBattleFormationLine : Messenger<ClickBattleFormationLine>
{
    public bool isSpirit;
    public BattleArrayLine battleArrayLine;

    protected override void OnReset()
    {
        isSpirit = false;
        battleArrayLine = BattleArrayLine.Front;
    }
}

/// <summary>Shows the bonus of a line of the formation.</summary>
public class ClickLinePassive : Messenger<ClickLinePassive>
{
    public int presetIndex;
    public DungeonType dungeonType;
    public BattleArrayLine formationType;

    protected override void OnReset()
    {
        formationType = BattleArrayLine.Front;
        presetIndex = 0;
        dungeonType = DungeonType.Normal;
    }
}
