using Host;

[Pending("icon lists")]
public class IconList : QelScenelet;
