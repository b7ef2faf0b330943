using Server.Fights;
using Server.Mail;
using Server.Storage;

namespace Server.Arena;

/// <summary>Keeps the standings, and hands a person's ladder out as it is by now. The rank prizes go out as mail.</summary>
[Service]
public sealed class ArenaStore(Database database, Fighters fighters, MailStore mails, TimeProvider clock, Luck luck) : IMailSource
{
    private readonly PlayerDocuments<ArenaStanding> _standings = new(database, ArenaField.Table);
    private readonly Lazy<ArenaField> _field = new(() => new ArenaField(database));

    /// <summary>The work is given the ladder and the time.</summary>
    public T Visit<T>(long userId, Func<ArenaLadder, long, T> work) => _standings.Edit(people =>
    {
        var own = people.Find(userId) ?? people.Add(userId, new ArenaStanding());
        var (ladder, now) = (new ArenaLadder(userId, own, people, _field.Value, fighters, luck), clock.UnixSeconds());
        ladder.CatchUp(now);
        return work(ladder, now);
    });

    /// <summary>The last prize of a kind, with a rank of 0 if there was none, and whether it has been taken out of its mail.</summary>
    public (ArenaPrize Prize, bool IsTaken) LastPrize(long userId, ArenaStanding own, string occasion)
    {
        var prize = own.LastPrizes.GetValueOrDefault(occasion);
        return (prize, mails.HasReceived(userId, $"{occasion}{prize.Time}"));
    }

    public IEnumerable<Letter> LettersDue(long userId) => _standings.Has(userId) ? Visit(userId, (ladder, _) => ladder.Own.Prizes) : [];
}
