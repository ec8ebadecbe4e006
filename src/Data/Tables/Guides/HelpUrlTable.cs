/// <summary>A category of the guide popup, or one of its pages.</summary>
[Table(65)]
public partial class HelpUrlTable
{
    public partial int Index { get; set; }
    public partial int Title { get; set; }
    public partial int GroupID { get; set; }
    public partial int TabNum { get; set; }
    public partial string Url_kor { get; set; }
    public partial string Url_eng { get; set; }
    public partial string Url_chi { get; set; }
    public partial string Url_ger { get; set; }
    public partial string Url_fre { get; set; }
    public partial string Url_tha { get; set; }
    public partial string Url_vie { get; set; }
}
