/*
 * Starts a worker with the remaining arguments if its option comes first, otherwise the
 * supervisor.
 */
using Pavik.Gallery;

return args is [Worker.CommandLineOption, .. var order] ? Worker.Run(order) : Supervisor.Run(args);
