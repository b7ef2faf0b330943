/*
 * Holds ids as strings, the type of ActivityInfo.Id, so they fit look-ups such as
 * GetActivityBundle and must match the table's rows.
 */
namespace Game.Meta;

/// <summary>The activities that the code has to name.</summary>
public static class ActivityIds
{
    public const string GuidePass = "10401";
    public const string AccrualRecharge = "10501";
    public const string HundredDays = "10502";
    public const string CookieParty = "10551";
    public const string FestivalWeek = "10601";
    public const string Parade = "10701";
    public const string BalloonParty = "10901";
    public const string FishParty = "11001";
}
