/*
 * Holds the arena's saved data and the answers of the server that last only for the session. The
 * saved team is reached through Lineup, while UIRoleIDs is a working copy that LoadFromRts fills
 * and SaveToRts writes back. The daily counters are cleared by the message for a new day, and
 * ArenaFights books each fight into the same Data.
 */
namespace Game.Modes.Arena;

/// <summary>The arena's team, its daily counters and its clock. Ranks, opponents and records are the server's.</summary>
public sealed partial class ArenaProxy : ArchiveStore<ArenaProxy, RTSArena>
{
    /// <summary>
    /// Listens for the whole game, so the message can come before any data is loaded. SuccessCount
    /// is left alone, because it counts wins over all days.
    /// </summary>
    public ArenaProxy() => MSG_PAST_DAYS.Listen(SingletonManager.GameScope, _ =>
    {
        if (IsLoaded)
        {
            RefreshTimes();
            Data.PassPointTimes = 0;
        }
    });

    /// <summary>
    /// A late answer is booked by the same Book that a prompt one goes through, so score, win count
    /// and pass points come out alike. Challenge and Revenge differ in the origin they pass, which
    /// decides the event reported.
    /// </summary>
    public KeptDeed<StoryReport> Challenge { get; } = new("pvpfight")
    {
        Pass = CurrencyObtainPass.竞技场,
        BookLate = static report => ArenaFights.Book(report, ArenaFromType.Challenge),
        IsShownLate = true,
    };

    public KeptDeed<StoryReport> Revenge { get; } = new("pvprevenge")
    {
        Pass = CurrencyObtainPass.竞技场,
        BookLate = static report => ArenaFights.Book(report, ArenaFromType.Message),
        IsShownLate = true,
    };

    /// <summary>The player's row in the last ladder that the server sent.</summary>
    public UIArenaPlayerModel? me { get; set; }

    public PvpRankRedPointResp entryRedpoint { get; set; } = new();

    /// <summary>The team as the picker edits it.</summary>
    public List<int> UIRoleIDs { get; } = [];

    /// <summary>
    /// A pass reward counts even while the arena is closed; a ticket counts only while it is open.
    /// </summary>
    public bool HasRedpoint => ArenaPassSystem.GetInstance().OnCanReward() || (ShowChallengeRedPoint() && !PvpArenaIsClose().IsClosed);

    private PvpLineup Lineup => new(Data.DefaultRoles, Data.PvpRoles);

    /// <summary>
    /// While the arena is open, Seconds is the time left. Season adds it to the clock: at 1000 with
    /// 600 left, the season is 1600, and it stays the same as time passes.
    /// </summary>
    public static (bool IsClosed, long Seconds) PvpArenaIsClose() =>
        Rows<PvpTime>.Get(PvpTime.Season).Cycle.At(TimeHelper.GetTimeStamp_UTC());

    /// <summary>The season that runs, by its end.</summary>
    public static long Season() =>
        PvpArenaIsClose() is (false, var seconds) ? TimeHelper.GetTimeStamp_UTC() + seconds : EventRun.Over;

    public static long PvpArenaDayTime() => Rows<PvpTime>.Get(PvpTime.Day).Cycle.SecondsFromEnd(TimeHelper.GetTimeStamp_UTC());

    /// <summary>Whoever has never chosen begins with the team of the main levels.</summary>
    public void LoadFromRts()
    {
        // Cleared first, or a second load would list the team twice.
        UIRoleIDs.Clear();
        UIRoleIDs.AddRange(Lineup.RoleIds);
    }

    public void SaveToRts() => Lineup.Save(UIRoleIDs);

    /// <summary>
    /// A new list, so the caller can change it without touching the saved team.
    /// </summary>
    public List<int> GetRoleIds() => [.. Data.DefaultRoles];

    /// <summary>
    /// The team can be no larger than the number of heroes owned: whoever owns three and has chosen
    /// three gets false, even if the limit is higher.
    /// </summary>
    public bool HasSelectableRole() =>
        Data.DefaultRoles.Count() < Math.Min(PvpLineup.MaxRoleCount, RoleProxy.GetInstance().GetAllOwnedRoleCount());

    /// <summary>Nobody fights without a team.</summary>
    public void ConfirmExistRole()
    {
        // ArenaFights calls this before it reads GetRoleIds, so that a request does not go out
        // with an empty team.
        if (Lineup.IsEmpty)
        {
            Lineup.Save([RoleProxy.GetInstance().CurrentRoleID]);
        }
    }

    /// <summary>The daily counters of refreshes and of bought tickets.</summary>
    public void RefreshTimes() => Data.RefreshTimes = Data.ChallengeTimes = 0;

    /// <summary>
    /// A hero without an entry counts as 0, which lets AddLotteryTimes create the entry on first
    /// use.
    /// </summary>
    public int GetLotteryTimes(int roleID) => Data.RoleLotteryTimes.GetValueOrDefault(roleID);

    public void AddLotteryTimes(int roleID, int times) => Data.RoleLotteryTimes[roleID] = GetLotteryTimes(roleID) + times;

    public void RequestReddot() => GameRequest.Poll.Get<PvpRankRedPointResp>("pvpredpoint", news => entryRedpoint = news);

    public override void ChangeUser()
    {
        // The ladder row, the red dot answer and the edited team are kept outside Data, so they
        // are cleared here by hand, or the next user would see them.
        base.ChangeUser();
        (me, entryRedpoint) = (null, new());
        UIRoleIDs.Clear();
    }

    [GameStep(GamePhase.PlayerReport, 4)]
    private void ReportZone()
    {
        // There is no zone to report until a ladder has been received.
        if (me != null)
        {
            BISystem.Report("arena_zoneid", me.ZoneId);
        }
    }

    [GameStep(GamePhase.StartUp, 49)]
    private void Init()
    {
        // The win condition is met from the saved count, and stays unmet while no data is loaded.
        SystemManagement.GetInstance().SetProgressSource(SystemConditionType.PVP_WIN, wins => IsLoaded && Data.SuccessCount >= wins);
        MSG_MAIL_OPERATION.Listen(SingletonManager.UserScope, OnMailOperation);
    }

    // The prizes for a rank come by mail.
    private static void OnMailOperation(RequestMailOperationType operation, List<string> ids)
    {
        if (operation != RequestMailOperationType.Receive)
        {
            return;
        }

        foreach (var id in ids)
        {
            // The start of a mail's ID tells which prize it holds. Each matching mail sends one
            // event of its own, so receiving a season and a day mail together sends two.
            if (id.StartsWith(ArenaMail.Season, StringComparison.Ordinal))
            {
                BIEventHelper.SendArenaEvent(arena_weekly: "1");
            }
            else if (id.StartsWith(ArenaMail.Day, StringComparison.Ordinal))
            {
                BIEventHelper.SendArenaEvent(arena_daily: "1");
            }
        }
    }
}
