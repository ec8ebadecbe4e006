using Host;

/// <summary>Marks a place for the news of a content.</summary>
public class uTownContentNotification : Component;
