/// <summary>All texts of one language.</summary>
public interface IStringTable
{
    /// <summary>Reads the Login texts that the program was built with.</summary>
    void ReadLoginTable();

    /// <summary>Replaces the texts of every kind by the patched ones.</summary>
    void Load();
    void UnLoad();
    string GetData(eZorStringType type, int index);
    string GetData(eZorStringType type, int index, out bool isExist);
}
