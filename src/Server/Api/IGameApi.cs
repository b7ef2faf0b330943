namespace Server.Api;

/// <summary>One name of the signed game API. Implementing this with an <see cref="ApiAttribute"/> is all it takes to serve it.</summary>
public interface IGameApi
{
    /// <summary>Answers a request whose signature and login have been checked; the result goes out as JSON.</summary>
    object Handle(ApiCall call);

    /// <summary>The reply to a caller whose login has ended, for the APIs whose clients act on it; null refuses the request.</summary>
    object? SessionEndedReply => null;
}
