/*
 * Announces notice points and popups to switch on, newly opened chapters and dungeons, and quest
 * progress. The caller sets the public fields before the broadcast; SwitchOnQuestProgress carries
 * no data.
 */
using QelMessenger;

namespace QelNotify;

public class SwitchOnAlramPopup : Messenger<SwitchOnAlramPopup>
{
    public eNavigationPoint pointType;
}

public class SwitchOnNavigationPoint : Messenger<SwitchOnNavigationPoint>
{
    public eNavigationPoint pointType;
    public bool isPointOn;
}

public class SwitchOnOpenChapter : Messenger<SwitchOnOpenChapter>
{
    public int chapterIndex;
}

public class SwitchOnOpenDungeon : Messenger<SwitchOnOpenDungeon>
{
    public int openDungeon;
}

public class SwitchOnQuestProgress : Messenger<SwitchOnQuestProgress>;
