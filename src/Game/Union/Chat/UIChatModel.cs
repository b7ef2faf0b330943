/*
 * Keeps the world's and the union's messages in order of time and decides which notices are still
 * enabled. UpdateUnionChatRecord adds new messages or replaces held ones with the same id, and
 * passes each one it takes to HandleMsgInteractionWithOuterSystem. There a newer boss notice or
 * request for help disables the one it supersedes. The slots and the table of newest requests
 * point to messages of the record, so ClearUnion empties them along with it.
 */
namespace Game.Union;

/// <summary>The messages of the chat, oldest first and each once, and which of the notices among them still count.</summary>
public sealed class UIChatModel : UIModel
{
    /// <summary>
    /// Applies to each channel's record separately.
    /// </summary>
    private const int KeptMessages = 200;

    /// <summary>
    /// The newest request for help of each player, by uid.
    /// </summary>
    private readonly Dictionary<string, UnionTechUpgradeInfo> _playerNewestUnionTechUpgradeMsgTable = [];

    private UnionChatMsgInfo? _limitedTimeBossFullMsg;
    private UnionChatMsgInfo? _limitedTimeBossOpenedMsg;

    public List<ChatMsgInfo> WorldChatRecord { get; } = [];

    public List<UnionChatMsgInfo> UnionChatRecord { get; } = [];

    /// <summary>The requests for help that are still worth asking the server about.</summary>
    public IEnumerable<UnionChatMsgInfo> UnionTechHelpUpdateList => UnionChatRecord.Where(message =>
        message is { chatMsgType: ChatMsgType.UnionTechUpgrade, enabled: true }
            && (message is not UnionTechUpgradeInfo || message.IsShown));

    public void AddWorldChatMsg(ChatMsgInfo message) => Insert(WorldChatRecord, message);

    public void ClearUnion()
    {
        UnionChatRecord.Clear();
        _playerNewestUnionTechUpgradeMsgTable.Clear();
        (_limitedTimeBossFullMsg, _limitedTimeBossOpenedMsg) = (null, null);
    }

    public void UpdateUnionChatRecord(IEnumerable<UnionChatMsgInfo> batch)
    {
        // Oldest first, so that within a batch later notices supersede earlier ones.
        foreach (var message in batch.OrderBy(message => message.createdTime).ToList())
        {
            var place = UnionChatRecord.FindIndex(held => held.id == message.id);
            if (place < 0)
            {
                Insert(UnionChatRecord, message);
                HandleMsgInteractionWithOuterSystem(message);
            }
            else if (UnionChatRecord[place].CanUpdate(message))
            {
                UnionChatRecord[place] = message;
                // Run again for a replacement, because the slots and the table must refer to the
                // new object and not to the one it displaced.
                HandleMsgInteractionWithOuterSystem(message);
            }
        }
    }

    private static void Insert<T>(List<T> record, T message)
        where T : ChatMsgInfo
    {
        // Puts the message behind the last one that is not newer: with 10, 20, 20, 30 held,
        // another 20 goes to place 3. When all are newer the search gives -1 and the message goes
        // first.
        record.Insert(record.FindLastIndex(held => held.createdTime <= message.createdTime) + 1, message);
        // Drops the oldest beyond the limit.
        record.RemoveRange(0, Math.Max(0, record.Count - KeptMessages));
    }

    private static void TakeSlot(ref UnionChatMsgInfo? slot, UnionChatMsgInfo message)
    {
        // With equal times the holder keeps the slot. An empty slot compares as false, so the
        // first message takes it.
        if (slot?.createdTime >= message.createdTime)
        {
            message.enabled = false;
            return;
        }

        slot?.enabled = false;
        slot = message;
    }

    private void HandleMsgInteractionWithOuterSystem(UnionChatMsgInfo message)
    {
        switch (message.chatMsgType)
        {
            case ChatMsgType.PromptToUnlockLimitedTimeBoss:
                TakeSlot(ref _limitedTimeBossFullMsg, message);
                break;
            case ChatMsgType.LimitedTimeBossUnlocked:
                // Of the prompt and the opening, the older one is disabled: an opening at 20 ends
                // a prompt from 10, while one that arrives late with time 5 is itself disabled.
                if (_limitedTimeBossFullMsg is { } prompt)
                {
                    (prompt.createdTime < message.createdTime ? prompt : message).enabled = false;
                }

                TakeSlot(ref _limitedTimeBossOpenedMsg, message);
                break;
            case ChatMsgType.UnionTechUpgrade when message is UnionTechUpgradeInfo request:
                KeepNewest(request);
                break;
        }
    }

    // The player's own request counts only while it shortens the research that is running.
    private void KeepNewest(UnionTechUpgradeInfo request)
    {
        var newest = _playerNewestUnionTechUpgradeMsgTable.GetValueOrDefault(request.uid);
        if (newest == null || newest.createdTime <= request.createdTime)
        {
            // An update of the same request has the same id and leaves the flag alone; a
            // different, older request is disabled.
            newest?.enabled &= newest.id == request.id;
            _playerNewestUnionTechUpgradeMsgTable[request.uid] = request;
        }

        UnionTechProxy.GetInstance().OnHelpRequestUpdated(request);
        // Read after OnHelpRequestUpdated, which may change RelatedUpgradeInfo. The flag can only
        // be switched off here, and other players' requests pass unchanged.
        request.enabled &= !request.IsOwn || UnionTechProxy.GetInstance().RelatedUpgradeInfo?.id == request.id;
    }
}
