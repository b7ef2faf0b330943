using Server.Api;

namespace Server.Ranks;

/// <summary>A long list of players. It never holds the database while it is put together, whatever key the request has.</summary>
public interface ILeaderboard : IGameApi;
