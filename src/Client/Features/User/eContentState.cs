/// <summary>The server's switch of a content; not set as long as the server hasn't told.</summary>
public enum eContentState { NotSet = -1, NotOpen, Open }
