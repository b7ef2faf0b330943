/*
 * Maps the ID of a card kind to its face picture.
 */
namespace Game.Events.Sheep;

[Table("sheep_cards")]
public sealed record SheepCardKind(int ID, string Res);
