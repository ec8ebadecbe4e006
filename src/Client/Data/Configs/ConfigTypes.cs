/// <summary>
/// Names the choices that configs and settings store; the numbers matter, since preferences keep
/// eVoiceCheckStatus as a number and eResourceLocalizeType serves as an index into the mail
/// colours.
/// </summary>
public enum eVoiceLanguage
{
    none = 0, kor = 1, eng = 2, jpn = 3
}

public enum eVoiceCheckStatus
{
    First = 0, Changing = 1, Selected = 2
}

public enum eResourceLocalizeType
{
    kor = 0, twn = 1, jpn = 2
}

public enum eGachaCardColor
{
    None = 0, Gold = 1, Red = 2, Pink = 3
}
