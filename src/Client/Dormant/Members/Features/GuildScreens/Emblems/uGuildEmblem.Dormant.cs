public partial class uGuildEmblem
{
    /// <summary>
    /// Switches the symbol's scene object alone; the background has its own switch.
    /// </summary>
    public void SetSymbolObject(bool shown) => symbol_.SceneObject.SetActive(shown);
    public void SetBackGroundObject(bool shown) => background_.SceneObject.SetActive(shown);
}
