/*
 * Records a slave's call for help, which puts them on other players' lists and makes a robot's
 * answer due soon. An offer adds to one still open.
 */
using Server.Api;
using Server.Http;

namespace Server.Lord;

/// <summary>A slave's call for help, once a day, free or with the one offer that the game knows.</summary>
[Api("seekforhelp")]
public sealed class SeekHelp(LordStore store) : IGameApi
{
    private const int RobotsAnswerWithin = Duration.Hour / 2;

    public object Handle(ApiCall call) => store.Visit(call.UserId, (realm, own) =>
    {
        var offer = call.Number("coin");
        // Zero is a free call. Otherwise amount and currency both have to match.
        if (offer != 0 && (offer != LordRules.HelpOffer || call.Number("type") != LordRules.Diamonds))
        {
            throw new RefusedException("That cannot be offered.");
        }

        if (realm.LordOf(call.UserId) == 0)
        {
            return new LordHelp { Result = LordResult.NotYourLord };
        }

        // A full day must have passed; somebody who has never asked has 0 here and gets through.
        if (realm.Now <= own.AskedHelpAt + Duration.Day)
        {
            return new LordHelp { Result = LordResult.AskedAlready };
        }

        (own.WantsHelp, own.AskedHelpAt, own.Offer) = (true, realm.Now, own.Offer + (int)offer);
        // Only ever brings the next deed forward. CatchUp plays it at the first visit after that
        // time.
        own.NextEventAt = Math.Min(own.NextEventAt, realm.Now + RobotsAnswerWithin);
        return new LordHelp { Result = ApiResult.Success, RefreshTimeStamp = realm.Now };
    });
}
