namespace Qel.Flags;

/// <summary>A chapter was opened and the player hasn't been told yet. Outlasts the run.</summary>
public class OpenChapter : TFlag<OpenChapter>
{
    public const string keyName = "Qel.Flags.OpenChapter";

    public int chapterIndex;

    public override int Off()
    {
        chapterIndex = 0;
        return base.Off();
    }

    public override void Save() => QelPlayerPrefs.SetInt(keyName, chapterIndex);

    public override void Load()
    {
        chapterIndex = QelPlayerPrefs.GetInt(keyName, 0);
        if (chapterIndex > 0) On();
        QelDebug.LogWarning("OpenChapter - chapterIndex : " + chapterIndex);
    }
}

/// <summary>A dungeon was opened and the player hasn't been told yet. Outlasts the run.</summary>
public class OpenDungeon : TFlag<OpenDungeon>
{
    public const string keyName = "Qel.Flags.OpenDungeon";

    public int openDungeon;

    public override int Off()
    {
        openDungeon = 0;
        return base.Off();
    }

    public override void Save() => QelPlayerPrefs.SetInt(keyName, openDungeon);

    public override void Load()
    {
        Off();
        openDungeon = QelPlayerPrefs.GetInt(keyName, 0);
        if (openDungeon > 0) On();
        QelDebug.LogWarning("OpenDungeon - openDungeon : " + openDungeon);
    }
}

public class BreakInTimeEpisodeComplete : TFlag<BreakInTimeEpisodeComplete>
{
    public int episodeIndex;

    public override int Off()
    {
        episodeIndex = 0;
        return base.Off();
    }
}
