using Protocol;
using Server.Fights;
using Server.Robots;
using Server.Saves;
using Server.Storage;

namespace Server.Lord;

/// <summary>Keeps the lord feature's relations and mail.</summary>
[Service]
public sealed class LordStore(Database database, RobotRoster robots, Fighters fighters, SaveStore saves, TimeProvider clock)
{
    private readonly PlayerDocuments<Subject> _subjects = new(database, "lord_subjects");

    /// <summary>The work is given the realm as it is by now, and the caller's part in it.</summary>
    public T Visit<T>(long userId, Func<LordRealm, Subject, T> work) => _subjects.Edit(subjects =>
    {
        var realm = new LordRealm(subjects, robots, fighters, saves) { Now = clock.UnixSeconds() };
        var others = new RobotSubjects(realm, robots);
        subjects.TryAdd(userId, new Subject());
        foreach (var subject in subjects.Values)
        {
            subject.ForgetFuture(realm.Now);
        }

        others.Populate();
        others.CatchUp(userId);
        return work(realm, subjects[userId]);
    });

    /// <summary>Whether somebody has visited before.</summary>
    public bool IsSubject(long userId) => _subjects.Has(userId);

    /// <summary>Null for somebody who does not take part yet.</summary>
    public LordMiniData? Summary(long userId) => !IsSubject(userId) ? null : Visit(userId, (realm, _) => new LordMiniData
    {
        slaves = realm.SlavesOf(userId).Count,
        hasLord = realm.LordOf(userId) > 0,
        LordStage = realm.LordOf(userId) is > 0 and var lord ? realm.StageOf(lord) : 0,
    });
}
