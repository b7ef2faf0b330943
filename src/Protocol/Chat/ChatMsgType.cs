namespace Protocol;

/// <summary>The kinds of chat message. Only the server posts the kinds from 1 to 4.</summary>
public enum ChatMsgType
{
    Timestamp = -1,
    Text = 0,
    UnionTechUpgrade = 1,
    GiftPackPurchased = 2,
    LimitedTimeBossUnlocked = 3,
    PromptToUnlockLimitedTimeBoss = 4,
    NewMemberJoined = 5,
}
