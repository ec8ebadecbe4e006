/*
 * Init calls Pending.Note and reads neither index that it takes.
 */
using Host;

[Pending("the chapter map")]
public class uChapterMap_New : UIBase
{
    [Pending("the chapter map")]
    public void Init(int chapterIndex, int dungeonIndex) => Pending.Note();
}
