using Host;

[Pending("the quick names on the mastery screen")]
public class uMasteryPresetName : QelScenelet;
