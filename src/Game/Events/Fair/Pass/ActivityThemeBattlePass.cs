/*
 * Maps a pass row to its store product, name key and screen resource.
 */
namespace Game.Events.Fair;

[Table("activity_theme_battlepass")]
public sealed record ActivityThemeBattlePass(int Id, string AppleShopId, string NameKey, string FullScreenUIRes);
