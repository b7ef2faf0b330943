/*
 * Each look into the box first asks the IMailSource types of this assembly for due letters and
 * sends them, then reads the box, so a letter that has just come due is already in the reply.
 */
using Microsoft.Extensions.DependencyInjection;
using Server.Api;

namespace Server.Mail;

/// <summary>Delivers what has become due, and lists the caller's whole box.</summary>
[Api("mailinfo")]
public sealed class GetMail(MailStore mails, IServiceProvider services) : IGameApi
{
    /// <summary>
    /// Found once by reflection; a type listed here must also be registered as a service, or
    /// GetRequiredService throws for every caller.
    /// </summary>
    private static readonly Type[] Sources =
        Array.FindAll(typeof(GetMail).Assembly.GetTypes(), type => !type.IsAbstract && type.IsAssignableTo(typeof(IMailSource)));

    public object Handle(ApiCall call)
    {
        foreach (var letter in Sources.SelectMany(type => ((IMailSource)services.GetRequiredService(type)).LettersDue(call.UserId)))
        {
            mails.Send(call.UserId, letter);
        }

        return new MailListRecvModel { Mail = [.. mails.Box(call.UserId)] };
    }
}
