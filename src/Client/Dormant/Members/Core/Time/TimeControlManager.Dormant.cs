public partial class TimeControlManager
{
    /// <summary>Where the windows stand that open one after another when the town is entered.</summary>
    public eStartUI StartUI { get => startUI_; set => startUI_ = value; }
}
