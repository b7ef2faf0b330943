namespace Game.Union;

/// <summary>What the save keeps of the chat; the messages themselves stay on the device.</summary>
public sealed partial class RTSChatRecordData : ArchivesModelBase
{
    public partial KwdDictionary<string, bool> InteractedMsgTable { get; set; }

    public partial int SentMsgCount { get; set; }
}
