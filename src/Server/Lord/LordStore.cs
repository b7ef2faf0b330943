using Server.Fights;
using Server.Ranks;
using Server.Robots;
using Server.Storage;

namespace Server.Lord;

/// <summary>Keeps the lord feature's relations and mail.</summary>
[Service]
public sealed class LordStore
{
    private const int RobotsActEvery = Duration.Hour / 6;

    private readonly PlayerDocuments<Subject> _subjects;
    private readonly RobotRoster _robots;
    private readonly Fighters _fighters;
    private readonly StageBoard _stages;
    private readonly TimeProvider _clock;
    private long _robotsActedAt;

    public LordStore(Database database, RobotRoster robots, Fighters fighters, StageBoard stages, TimeProvider clock)
    {
        (_robots, _fighters, _stages, _clock) = (robots, fighters, stages, clock);
        _subjects = new PlayerDocuments<Subject>(database, LordField.Table);
        Field = new LordField(database);
    }

    public LordField Field { get; }

    /// <summary>The work is given the realm as it is by now, and the caller's part in it.</summary>
    public T Visit<T>(long userId, Func<LordRealm, Subject, T> work)
    {
        LetRobotsAct();
        return Edit(realm =>
        {
            var own = realm.Enter(userId, () => new Subject());
            new RobotSubjects(realm, _robots).CatchUp(userId);
            return work(realm, own);
        });
    }

    /// <summary>Whether somebody has visited before.</summary>
    public bool IsSubject(long userId) => _subjects.Has(userId);

    /// <summary>Null for somebody who does not take part yet.</summary>
    public LordMiniData? Summary(long userId) => !IsSubject(userId) ? null : Visit(userId, (realm, _) => new LordMiniData
    {
        slaves = realm.SlavesOf(userId).Count,
        hasLord = realm.LordOf(userId) > 0,
        LordStage = realm.LordOf(userId) is > 0 and var lord ? realm.StageOf(lord) : 0,
    });

    private T Edit<T>(Func<LordRealm, T> work) =>
        _subjects.Edit(subjects => work(new LordRealm(subjects, Field, _robots, _fighters, _stages, _clock.UnixSeconds())));

    // What the robots do among themselves concerns them all, so it is not worked out at every visit.
    private void LetRobotsAct()
    {
        var now = _clock.UnixSeconds();
        if (Math.Abs(now - _robotsActedAt) >= RobotsActEvery)
        {
            _robotsActedAt = Edit(realm =>
            {
                new RobotSubjects(realm, _robots).Populate();
                return realm.Now;
            });
        }
    }
}
