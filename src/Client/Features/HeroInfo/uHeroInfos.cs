using Host;

[Pending("the details of a hero")]
public class uHeroInfos : UIBase
{
    public long heroId;

    [Pending("the details of a hero")]
    public void Init(long heroId, long equipSerial, bool openDisassemble, Action? callback) => Pending.Note();

    [Pending("the details of a hero")]
    public void InitHeroBook(int unitIndex, int groupIndex, bool isEvent, int skinIndex, float scrollPosition) => Pending.Note();

    /// <summary>What brings the hero of the book back later; none outside the book.</summary>
    [Pending("the details of a hero")]
    public static object? GetHeroBookData()
    {
        Pending.Note();
        return null;
    }
}
