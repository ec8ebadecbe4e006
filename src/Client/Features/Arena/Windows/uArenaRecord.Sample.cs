public partial class uArenaRecord : ISample
{
    object? ISample.Parameter() => SampleArena.Enter();

    void ISample.Fill()
    {
        // Marks the tab without OnToggle, whose Show would empty the list and ask the server.
        toggleList_[(int)Tab.Record].SetSilently(true);
        listRecord_.Fill([.. Enumerable.Range(0, 8).Select(SampleArena.Match)]);
    }
}
