namespace Game.Meta;

/// <summary>A pass at one moment: its steps, its tracks and the player's progress. Every pass with tracks claims through this.</summary>
public sealed record PassLadder(IReadOnlyList<PassStep> Steps, IReadOnlyList<PassTrack> Tracks, long Progress, CurrencyObtainPass Reason)
{
    /// <summary>Whether collecting everything begins each step with its last track.</summary>
    public bool LastTrackFirst { get; init; }

    /// <summary>The text around a step's number, where it has one.</summary>
    public string? NumberKey { get; init; }

    /// <summary>The icon of what the steps count, where it stands beside each number.</summary>
    public string? Icon { get; init; }

    /// <summary>Red points ask this every second.</summary>
    public bool HasClaimable
    {
        get
        {
            for (var i = 0; i < Steps.Count; i++)
            {
                for (var track = 0; track < Tracks.Count; track++)
                {
                    if (CanClaim(Steps[i], track))
                    {
                        return true;
                    }
                }
            }

            return false;
        }
    }

    public bool IsReached(PassStep step) => Progress >= step.Goal;

    public bool CanClaim(PassStep step, int track) => IsReached(step) && Tracks[track].Opens(step.Id) && !Tracks[track].IsClaimed(step.Id);

    public IEnumerable<(PassStep Step, int Track)> Claimable() =>
        from step in Steps
        from track in LastTrackFirst ? Enumerable.Range(0, Tracks.Count).Reverse() : Enumerable.Range(0, Tracks.Count)
        where CanClaim(step, track)
        select (step, track);

    /// <summary>What was granted; nothing when the prize is not due.</summary>
    public DropResult Claim(PassStep step, int track)
    {
        if (!CanClaim(step, track))
        {
            return new DropResult();
        }

        Tracks[track].MarkClaimed(step.Id);
        return step.Prizes[track].Grant(Reason);
    }

    public DropResult ClaimAll() => DropSystemHelper.MergeDropResult([.. Claimable().ToList().Select(due => Claim(due.Step, due.Track))]);
}
