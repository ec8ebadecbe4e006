using Host;

[Pending("disassembling heroes")]
public class uHeroInfos_Disassemble : UIBase
{
    /// <summary>What brings the open screen back later.</summary>
    [Pending("disassembling heroes")]
    public static object? GetViewProperty()
    {
        Pending.Note();
        return null;
    }
}
