namespace Proj_pavik;

public sealed class TasksControl : RichControlBase<TasksControl>;
