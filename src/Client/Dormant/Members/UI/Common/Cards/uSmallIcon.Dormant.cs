using Host;

public partial class uSmallIcon
{
    /// <summary>The image of the class, in place of the one that follows from the hero.</summary>
    public Sprite? HeroTypeIcon { get => heroTypeIcon_.Sprite; set => heroTypeIcon_.Sprite = value; }

    public void DoEmpty()
    {
        tableIndex_ = 0;
        frame_.SetActive(false);
    }
}
