namespace Game.Meta;

/// <summary>A guide pass, as its screen sees it.</summary>
public interface IGuidePass
{
    IEnumerable<NewPassTaskTableData> Tasks { get; }

    bool IsVip { get; }

    int CompleteCount { get; }

    string AppleShopId { get; }

    /// <summary>Posted every second, after the rungs were counted.</summary>
    Message Refreshed { get; }

    /// <summary>Posted when the locked rungs have been bought.</summary>
    Message GotVip { get; }

    bool IsLocked(NewPassTaskTableData task);

    bool CanClaim(NewPassTaskTableData task);

    DropResult? OnGetReward(int taskID);

    void OnGetVip();
}
