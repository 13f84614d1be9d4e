/*
 * Adds no members of its own; what it offers comes from RichControlBase.
 */
namespace Proj_pavik;

[StandIn("events")]
public sealed class TasksControl : RichControlBase<TasksControl>;
