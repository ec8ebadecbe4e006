public enum eChannelType { Broadcast = 1, General = 2, Guild = 3, Whisper = 4 }
