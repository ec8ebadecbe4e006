public partial class uTutorial : ISample
{
    private const int SampleText = 50009010;

    void ISample.Fill()
    {
        // Without a target the size must be given, as there is no element to take it from, and the
        // finger points from above.
        ShowHighlight(
            new(
                null,
                eTransformAnchor.MiddleCenter,
                new(0, 90),
                new(240, 90),
                IsCircle: false,
                Pulses: true,
                ShowsFinger: true,
                FingerBelow: false
            )
        );
        // The huge skipTime keeps the words from ending by themselves, so the mark for going on
        // stays in view.
        ShowTutorialDialogue(
            2001.zorLevelString(),
            IconAtlases.Face("52"),
            StringTable.GetData(eZorStringType.Mission, SampleText),
            0.2f,
            false,
            true,
            float.MaxValue,
            static () => { }
        );
    }
}
