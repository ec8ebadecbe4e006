/// <summary>A recorded voice line, found by the number of the text that it speaks.</summary>
[Table(62)]
public partial class SoundVoice
{
    public partial int Index { get; set; }
    [Default("임시")] public partial string VoiceFilepath { get; set; }
}
