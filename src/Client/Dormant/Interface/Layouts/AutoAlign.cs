using Host;

/// <summary>Puts an element beside another one that stands in the middle and may be of any width.</summary>
public static class AutoAlign
{
    public static void RepositionToLeft(UIRect rect, ILayoutSized element, float space) => Put(rect, -Away(rect, element, space));

    public static void RepositionToRight(UIRect rect, ILayoutSized element, float space) => Put(rect, Away(rect, element, space));

    private static float Away(UIRect rect, ILayoutSized element, float space) => (element.Measure(0).Preferred + rect.Width) / 2 + space;

    private static void Put(UIRect rect, float x) => rect.AnchoredPosition = rect.AnchoredPosition with { X = x };
}
