using Host;

[Pending("hero illustrations")]
public class uHeroIllustration : UIBase
{
    [Pending("hero illustrations")]
    public void Init(int unitIndex, int skinIndex, int groupIndex, bool isEvent, Sprite? sprite) => Pending.Note();

    [Pending("hero illustrations")]
    public void SetConfig(float x, float y, float scale) => Pending.Note();
}
