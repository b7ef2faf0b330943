namespace Game.Events.PurchaseEvents;

/// <summary>The ids, tables, messages and names in which the two purchase events differ.</summary>
public sealed record PurchaseEventTerms
{
    public required ActivityTimeProxy.ActivityType Type { get; init; }
    public required RankType RankType { get; init; }

    /// <summary>What the server calls the leaderboard.</summary>
    public required string ServerRankType { get; init; }

    public required TaskModuleEnum TaskModule { get; init; }
    public required CurrencyObtainPass Reason { get; init; }

    /// <summary>The currency that is the score and the experience of the pass.</summary>
    public required int Points { get; init; }

    /// <summary>The currency of the roulette.</summary>
    public required int Coin { get; init; }

    /// <summary>How the names of the roulette's and the chain offers' tables begin.</summary>
    public required string TablePrefix { get; init; }

    public required Message<int> Started { get; init; }
    public required Message<int> Ended { get; init; }
    public required Message<int> Spun { get; init; }

    /// <summary>Sends a prize and its running number to analytics.</summary>
    public required Action<int, int> ReportSpin { get; init; }

    public required PurchaseEventScreens Screens { get; init; }

    /// <summary>The view file of the land behind the event's screens.</summary>
    public required string Ground { get; init; }

    public required int HostRoleID { get; init; }
    public required string TitleKey { get; init; }
    public required string InvitationKey { get; init; }
    public required string RouletteKey { get; init; }
    public required string PassKey { get; init; }
    public required string PassTipKey { get; init; }
    public required string RankClosedKey { get; init; }
}
