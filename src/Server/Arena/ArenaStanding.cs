using Server.Mail;

namespace Server.Arena;

/// <summary>All that the arena knows of one person.</summary>
public sealed class ArenaStanding
{
    private const int KeptAttacks = 20;

    public int Zone { get; set; } = 1;

    public int Score { get; set; } = ArenaRules.StartScore;

    public double Power { get; set; }

    /// <summary>The robots in this season's ladder; empty until the person shows up for the season.</summary>
    public Dictionary<long, int> League { get; set; } = [];

    public long JoinedAt { get; set; }

    /// <summary>Every settlement up to this moment has been made.</summary>
    public long SettledAt { get; set; }

    public long NextAttackAt { get; set; }

    public List<long> Opponents { get; set; } = [];

    /// <summary>When the opponents were drawn.</summary>
    public long DrawnAt { get; set; }

    public Dictionary<long, long> BeatenAt { get; set; } = [];

    public long PaidRefreshAt { get; set; }

    public long FreeRefreshAt { get; set; }

    /// <summary>The attacks on this person, newest first.</summary>
    public List<ArenaAttack> Attacks { get; set; } = [];

    public int AttackCount { get; set; }

    public int SeenAttacks { get; set; }

    /// <summary>The <see cref="AttackCount"/> when the attacks were last listed, which is what a revenge refers to.</summary>
    public int ListedAttacks { get; set; }

    public List<Letter> Prizes { get; set; } = [];

    /// <summary>The last prize of each kind, by how the ids of its mails begin.</summary>
    public Dictionary<string, ArenaPrize> LastPrizes { get; set; } = [];

    /// <summary>What a clock has noted that was ahead counts as of now. Else no prize or rest would end before that date.</summary>
    public void ForgetFuture(long now)
    {
        (JoinedAt, SettledAt, DrawnAt) = (Math.Min(JoinedAt, now), Math.Min(SettledAt, now), Math.Min(DrawnAt, now));
        (PaidRefreshAt, FreeRefreshAt) = (Math.Min(PaidRefreshAt, now), Math.Min(FreeRefreshAt, now));
        BeatenAt = BeatenAt.ToDictionary(beaten => beaten.Key, beaten => Math.Min(beaten.Value, now));
    }

    public void Suffer(ArenaAttack attack)
    {
        Score = Math.Max(0, Score + attack.ScoreChange);
        AttackCount++;
        Attacks = [attack, .. Attacks.Take(KeptAttacks - 1)];
    }
}
