using Host;

[Pending("the collection book")]
public class uIllustratedBook : UIBase
{
    public enum eIllustratedBookType { Hero, Item, LearningBook, Relations }

    /// <summary>Where the book opens.</summary>
    public class Param : QelDataPool<Param>
    {
        public eIllustratedBookType type;
        public int value;
        public int scrollPos;

        protected override void OnReset() => (type, value, scrollPos) = (eIllustratedBookType.Hero, 0, 0);
    }
}
