/*
 * Carries the commands and results of the cheat screens. The bare classes are signals with no data
 * to set; the other three hold one public field that the caller fills and OnReset puts back.
 */
using QelMessenger;

namespace QelNotify;

public class CheatBattlePrepareMove : Messenger<CheatBattlePrepareMove>;

public class CheatChapterBlock : Messenger<CheatChapterBlock>
{
    public bool isUse;

    protected override void OnReset() => isUse = false;
}

public class CheatChapterRefreshUI : Messenger<CheatChapterRefreshUI>;
public class CheatDungeonRefresh : Messenger<CheatDungeonRefresh>;

public class CheatHeroTabChange : Messenger<CheatHeroTabChange>
{
    public uCheatHeroPopup.eTabType type;

    protected override void OnReset() => type = uCheatHeroPopup.eTabType.Have_Hero;
}

public class CheatResultInfo : Messenger<CheatResultInfo>
{
    public string? message;

    protected override void OnReset() => message = "";
}

public class UpdateUIOfCheat : Messenger<UpdateUIOfCheat>;
