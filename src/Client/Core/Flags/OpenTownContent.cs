namespace Qel.Flags.Events;

/// <summary>A content of the town was opened and its popup is still to come. Outlasts the run.</summary>
public class OpenTownContent : TFlag<OpenTownContent>
{
    public const string keyName = "Qel.Flags.Events.OpenTownContent";

    public int tableIndex;

    public static void OnOpenContents(int tableIndex)
    {
        if (tableIndex <= 0) return;
        Instance.tableIndex = tableIndex;
        Instance.On();
    }

    public override int Off()
    {
        tableIndex = 0;
        return base.Off();
    }

    public override void Save() => QelPlayerPrefs.SetInt(keyName, tableIndex);

    public override void Load()
    {
        Off();
        tableIndex = QelPlayerPrefs.GetInt(keyName, 0);
        if (tableIndex > 0) On();
        QelDebug.LogWarning("OpenTownContent - TownContentsTable Index : " + tableIndex);
    }
}
